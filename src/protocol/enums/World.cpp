/*
 * Lists the members of five enumerations with the text of each, so that values and names can be
 * matched at run time. The type of the argument alone picks the overload, and its value is not
 * read. Each array is static, so it still exists after the function has returned.
 */
#include "protocol/EnumNames.h"

EnumMembers MembersOf(CharacterType) {
    using enum CharacterType;
    // NULL is a macro in C++, so the member has to be called NULL_, while its text goes without
    // the underscore.
    static constexpr EnumMember members[] = {{NPC, "NPC"},       {PC, "PC"},     {YOU, "YOU"}, {FIELDITEM, "FIELDITEM"},
                                             {UNINIT, "UNINIT"}, {NULL_, "NULL"}};
    return members;
}

EnumMembers MembersOf(DeadOrAlive) {
    using enum DeadOrAlive;
    static constexpr EnumMember members[] = {{ALIVE, "ALIVE"}, {DEAD, "DEAD"}, {CREATING, "CREATING"}};
    return members;
}

EnumMembers MembersOf(PCStandType) {
    using enum PCStandType;
    static constexpr EnumMember members[] = {{Normal, "Normal"}, {Horse, "Horse"}};
    return members;
}

EnumMembers MembersOf(e_StateModifiers) {
    using enum e_StateModifiers;
    static constexpr EnumMember members[] = {
        {None, "None"},   {Stun, "Stun"}, {Blind, "Blind"},     {Freeze, "Freeze"}, {Stone, "Stone"}, {Sleep, "Sleep"},
        {Curse, "Curse"}, {Slow, "Slow"}, {Binding, "Binding"}, {Poison, "Poison"}, {End, "End"}};
    return members;
}

EnumMembers MembersOf(JOB_TYPE) {
    using enum JOB_TYPE;
    static constexpr EnumMember members[] = {{COMMON, "COMMON"},     {SWORDMAN, "SWORDMAN"}, {ARCHER, "ARCHER"},
                                             {MAGICIAN, "MAGICIAN"}, {MONK, "MONK"},         {DOCTOR, "DOCTOR"},
                                             {FIGHTER, "FIGHTER"},   {GUNNER, "GUNNER"},     {COUNT, "COUNT"}};
    return members;
}
