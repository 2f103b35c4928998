// The names and the pictures of each class, for all windows.
#pragma once

#include "engine/Standard.h"
#include "protocol/ClassMask.h"

enum class PCJob : int32_t;

struct ClassTexts {
    static constexpr int Count = ClassCount;
    static const ClassTexts* Of(int job); // job: a PCJob, from 1; null if there is no such class

    PCJob Class;
    const char* Name; // the key of its name, where a character is described
    // The key of its name everywhere else, such as for the classes that can wear an item. The key with _EN behind it
    // has the English name, that with _EXPALN a description.
    const char* Term;
    const char *Icon, *OlderIcon; // its sign, and the same for the older windows; art/sprites draws both
    const char* Weapon;           // stands for the class on the pages of awakenings; the later classes share one
    const char* Badge;            // in the corner of items that nobody else can wear; empty for the later classes
    const char* AttackButton;     // the weapon on the button that attacks
    // The same on the older main screen, and while the character attacks by himself.
    const char *OlderAttack, *OlderAttackOn;
    const char* Voice;            // in the names of the clips with which the player's character speaks
    const char *Model, *Portrait; // in the names of its figure, and of its portrait among the transforms
};
