// Enumerations of start-up, texts and the login.
#pragma once

#include <cstdint>

// Belongs to SceneProcess. Where the game's data come from: its own folder, bundles in a folder, or bundles from the
// web.
enum class enum_EditorDataType : int32_t { 리소스폴더에서 = 0, 스트리밍폴더에서_번들 = 1, 웹다운로드_번들 = 2 };

// The ways to sign in.
enum class SocialLoginType : int32_t { None = 0, Google = 1, FaceBook = 2, Apple = 3, Guest = 4, Email = 5 };

// How many buttons a dialog has.
enum class enum_BtnType : int32_t { NoBtn = 0, OneBtn = 1, TwoBtn = 2 };

// Which servers the list shows: those recommended, all, or those where the player has characters.
enum class ServerType : int32_t { Referral_Server = 0, All_Server = 1, MyCharacter_Server = 2 };

// The classes, as PCJob numbers them.
enum class SelectedJob : int32_t {
    SWORDMAN = 1,
    ARCHER = 2,
    MAGICIAN = 3,
    MONK = 4,
    DOCTOR = 5,
    FIGHTER = 6,
    GUNNER = 7
};

// When the player is asked to prove his phone.
enum class SecurityType : int32_t { LoginBefore = 0, LoginAfter = 1, GameScene = 2 };

// The steps in which he does so, UICon_Confirm_Security: his consent, then the number and the code. The first one isn't
// used.
enum class SecurityConfirm_Type : int32_t { First = 0, Second = 1, Third = 2 };
