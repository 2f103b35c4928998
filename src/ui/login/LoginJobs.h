// What the login scene shows for each class.
#pragma once

#include "game/texts/ClassTexts.h"
#include "game/texts/Words.h"

struct LoginJob {
    static const LoginJob* Find(int job);                  // job counts from 1; null if there is no such class
    static void ColourLight(SceneObject& effect, int job); // gives the pictures of an effect the colour of that class
    // What is heard when the character enters the world; isNew: it was created just now.
    static std::string LeaveSound(int job, bool isWoman, bool isNew);

    std::string Name() const { return Words(Texts.Term); }
    std::string EnglishName() const { return Words(Texts.Term + std::string("_EN")); }
    std::string Description() const { return Words(Texts.Term + std::string("_EXPALN")); }

    const ClassTexts& Texts;
    const char* Background; // the scenery behind the character
    const char* Effect;     // the material of its sign in the list, and a part of the names of the effects on leaving
    uint32_t Light;         // the colour of these effects
    const char* Sound;      // a part of the names of its two sounds on leaving, such as "EFF_Archer_GoOut_01"
    enum class SecondSound { OfNobody, OfAll, OfWomen, OfNewWomen } Second; // who leaves with the second one
};
