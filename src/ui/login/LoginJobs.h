// The classes as the character screens show them.
#pragma once

#include "engine/Standard.h"

struct LoginJob {
    static constexpr int Count = 7;
    static const LoginJob* Find(int job);                  // from 1; null for what is none
    static void ColourLight(SceneObject& effect, int job); // its pictures take the light of that class

    std::string Name() const { return GameMain::GetTranslationFile(Key); }
    std::string EnglishName() const { return GameMain::GetTranslationFile(Key + std::string("_EN")); }
    std::string Description() const { return GameMain::GetTranslationFile(Key + std::string("_EXPALN")); }

    const char* Sprite;
    const char* Key;        // of the name
    const char* Background; // the scenery behind the character
    const char* Effect;     // in the names of the effects with which the world is entered
    uint32_t Light;         // their colour
};
