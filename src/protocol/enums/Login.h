// Enumerations of start-up and the login.
#pragma once

#include <cstdint>

// Belongs to SceneProcess. Where the game's data come from: its own folder, bundles in a folder, or bundles from the
// web.
enum class enum_EditorDataType : int32_t { 리소스폴더에서 = 0, 스트리밍폴더에서_번들 = 1, 웹다운로드_번들 = 2 };

// The ways to sign in.
enum class SocialLoginType : int32_t { None = 0, Google = 1, FaceBook = 2, Apple = 3, Guest = 4, Email = 5 };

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
