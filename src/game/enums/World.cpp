/*
 * Turns the enums for characters, movement, skills, models, jobs, equipment, pets and quests into
 * lists of value and name that can be read at run time. The argument serves to choose an overload
 * and its value is ignored, so the enum's type alone decides which list comes back. The lists are
 * constant and independent of one another, with no setup and no order of calls. Several enums
 * share names such as None, Move or SWORDMAN, so a text identifies a member only together with its
 * enum.
 */
#include "game/EnumNames.h"

EnumMembers MembersOf(CharacterType) {
    using enum CharacterType;
    // NULL_ is the one entry in this file whose text differs from its identifier. NULL is a
    // standard macro and can't be used as an enumerator's name, but the text leaves the underscore
    // out. Text made from the identifier, NULL_, therefore finds no match here.
    static constexpr EnumMember members[] = {{NPC, "NPC"},       {PC, "PC"},     {YOU, "YOU"}, {FIELDITEM, "FIELDITEM"},
                                             {UNINIT, "UNINIT"}, {NULL_, "NULL"}};
    return members;
}

EnumMembers MembersOf(DeadOrAlive) {
    using enum DeadOrAlive;
    // There is a third state besides ALIVE and DEAD, so a test for "not ALIVE" also lets CREATING
    // through.
    static constexpr EnumMember members[] = {{ALIVE, "ALIVE"}, {DEAD, "DEAD"}, {CREATING, "CREATING"}};
    return members;
}

EnumMembers MembersOf(SKILL_EFFECT_POS) {
    using enum SKILL_EFFECT_POS;
    static constexpr EnumMember members[] = {{BOTTOM, "BOTTOM"}, {CENTER, "CENTER"}, {TOP, "TOP"}};
    return members;
}

EnumMembers MembersOf(MovementStep) {
    using enum MovementStep;
    static constexpr EnumMember members[] = {
        {StandBy, "StandBy"}, {Moving, "Moving"}, {Acting, "Acting"}, {Pushing, "Pushing"}, {Stiffen, "Stiffen"}};
    return members;
}

EnumMembers MembersOf(MovementType) {
    using enum MovementType;
    static constexpr EnumMember members[] = {{Walking, "Walking"}, {Running, "Running"}};
    return members;
}

EnumMembers MembersOf(PCStandType) {
    using enum PCStandType;
    static constexpr EnumMember members[] = {{Normal, "Normal"}, {Horse, "Horse"}};
    return members;
}

EnumMembers MembersOf(enum_AttackCoRutine) {
    using enum enum_AttackCoRutine;
    // None and FakeNone are two pairs with different texts, so a comparison with one doesn't cover
    // the other.
    static constexpr EnumMember members[] = {
        {None, "None"},       {FakeNone, "FakeNone"},      {OnEnter, "OnEnter"},
        {OnWait, "OnWait"},   {OnNextTask, "OnNextTask"},  {OnEndNextTask, "OnEndNextTask"},
        {EndWait, "EndWait"}, {EndCorutine, "EndCorutine"}};
    return members;
}

EnumMembers MembersOf(TaskType) {
    using enum TaskType;
    // The first pair is none in lower case, where enum_AttackCoRutine and WeaponType have None and
    // EquipedWeapon has NONE. A comparison that minds the case needs the spelling of the enum at
    // hand.
    static constexpr EnumMember members[] = {{none, "none"},
                                             {Move, "Move"},
                                             {Run, "Run"},
                                             {Push, "Push"},
                                             {Stiffness, "Stiffness"},
                                             {Die, "Die"},
                                             {Revive, "Revive"},
                                             {GetOnHorse, "GetOnHorse"},
                                             {GetOffHorse, "GetOffHorse"},
                                             {Attack, "Attack"},
                                             {UseSkill, "UseSkill"},
                                             {Ride, "Ride"},
                                             {BuffAppear, "BuffAppear"},
                                             {Transform, "Transform"},
                                             {AttackDelay, "AttackDelay"}};
    return members;
}

EnumMembers MembersOf(e_StateModifiers) {
    using enum e_StateModifiers;
    // End is listed like the other pairs, so whatever walks this list meets it after Poison and
    // has to skip it if it isn't wanted.
    static constexpr EnumMember members[] = {
        {None, "None"},   {Stun, "Stun"}, {Blind, "Blind"},     {Freeze, "Freeze"}, {Stone, "Stone"}, {Sleep, "Sleep"},
        {Curse, "Curse"}, {Slow, "Slow"}, {Binding, "Binding"}, {Poison, "Poison"}, {End, "End"}};
    return members;
}

EnumMembers MembersOf(MODEL_EFFECT_TYPE) {
    using enum MODEL_EFFECT_TYPE;
    static constexpr EnumMember members[] = {{ATTACK1, "ATTACK1"}, {ATTACK2, "ATTACK2"}, {SKILL1, "SKILL1"},
                                             {SKILL2, "SKILL2"},   {MOVE, "MOVE"},       {IDLE, "IDLE"}};
    return members;
}

EnumMembers MembersOf(MODEL_TYPE) {
    using enum MODEL_TYPE;
    // PC and NPC are also members of CharacterType. The using enum inside each function keeps the
    // two apart, and their values needn't be equal, so a CharacterType can't be cast to a
    // MODEL_TYPE on the strength of the name.
    static constexpr EnumMember members[] = {{PC, "PC"},       {NPC, "NPC"},   {PET, "PET"},
                                             {HORSE, "HORSE"}, {ITEM, "ITEM"}, {FLAG, "FLAG"}};
    return members;
}

EnumMembers MembersOf(RotateCoroutineType) {
    using enum RotateCoroutineType;
    static constexpr EnumMember members[] = {{Rotate, "Rotate"}, {NonTime, "NonTime"}, {OldAt, "OldAt"}};
    return members;
}

EnumMembers MembersOf(GENDER_TYPE) {
    using enum GENDER_TYPE;
    static constexpr EnumMember members[] = {{MALE, "MALE"}, {FEMALE, "FEMALE"}};
    return members;
}

EnumMembers MembersOf(JOB_TYPE) {
    using enum JOB_TYPE;
    // COUNT is the ninth pair, after COMMON and seven jobs. A menu or a loop made from this list
    // would show COUNT as if it were a job unless it leaves it out.
    static constexpr EnumMember members[] = {{COMMON, "COMMON"},     {SWORDMAN, "SWORDMAN"}, {ARCHER, "ARCHER"},
                                             {MAGICIAN, "MAGICIAN"}, {MONK, "MONK"},         {DOCTOR, "DOCTOR"},
                                             {FIGHTER, "FIGHTER"},   {GUNNER, "GUNNER"},     {COUNT, "COUNT"}};
    return members;
}

EnumMembers MembersOf(JOB_BIT_TYPE) {
    using enum JOB_BIT_TYPE;
    // The same eight names as in JOB_TYPE, in the same order, but without COUNT. The values belong
    // to another enum, so a number from one must not be named through the list of the other; MONK
    // in one needn't equal MONK in the other.
    static constexpr EnumMember members[] = {{COMMON, "COMMON"},     {SWORDMAN, "SWORDMAN"}, {ARCHER, "ARCHER"},
                                             {MAGICIAN, "MAGICIAN"}, {MONK, "MONK"},         {DOCTOR, "DOCTOR"},
                                             {FIGHTER, "FIGHTER"},   {GUNNER, "GUNNER"}};
    return members;
}

EnumMembers MembersOf(PCGroupJob_2914K) {
    using enum PCGroupJob_2914K;
    static constexpr EnumMember members[] = {{Normal, "Normal"}, {SinSeon, "SinSeon"}};
    return members;
}

EnumMembers MembersOf(PCCampGrade_2914K) {
    using enum PCCampGrade_2914K;
    // The order of the pairs doesn't decide which grade is higher. A comparison of grades depends
    // on the values in the enum's declaration, so moving a pair here changes the listing and
    // nothing else.
    static constexpr EnumMember members[] = {{Beginner, "Beginner"},
                                             {Beginner_Maengdo, "Beginner_Maengdo"},
                                             {Intermediate_Maengdo, "Intermediate_Maengdo"},
                                             {Advanced_Maengdo, "Advanced_Maengdo"},
                                             {Elite_Maengdo, "Elite_Maengdo"},
                                             {Daeju, "Daeju"},
                                             {Danju, "Danju"},
                                             {Elder, "Elder"},
                                             {Hobeop, "Hobeop"},
                                             {Lord, "Lord"}};
    return members;
}

EnumMembers MembersOf(EquipedWeapon) {
    using enum EquipedWeapon;
    // SWORD and BOW are in capitals here, while WeaponType has Sword and Bow and adds Normal and
    // Shield. The texts of the two enums can't stand in for each other.
    static constexpr EnumMember members[] = {{NONE, "NONE"}, {SWORD, "SWORD"}, {BOW, "BOW"}};
    return members;
}

EnumMembers MembersOf(PCPartType) {
    using enum PCPartType;
    // weapon and bow are separate parts, and horse is a part too, so a loop over this list takes
    // in more than what is worn on the body.
    static constexpr EnumMember members[] = {{cap, "cap"}, {hair, "hair"},     {chest, "chest"}, {weapon, "weapon"},
                                             {bow, "bow"}, {shield, "shield"}, {leg, "leg"},     {horse, "horse"}};
    return members;
}

EnumMembers MembersOf(SinsuType) {
    using enum SinsuType;
    // Last is an ordinary pair of this list, so its length is 3 and not 2.
    static constexpr EnumMember members[] = {{ShowType, "ShowType"}, {NoneShowType, "NoneShowType"}, {Last, "Last"}};
    return members;
}

EnumMembers MembersOf(WeaponType) {
    using enum WeaponType;
    static constexpr EnumMember members[] = {
        {None, "None"}, {Normal, "Normal"}, {Sword, "Sword"}, {Bow, "Bow"}, {Shield, "Shield"}};
    return members;
}

EnumMembers MembersOf(Pet_enum_State) {
    using enum Pet_enum_State;
    // Move, Attack and Die are also texts of TaskType. A logged name without its enum doesn't tell
    // which of the two it came from.
    static constexpr EnumMember members[] = {
        {Idle, "Idle"}, {Move, "Move"}, {Attack, "Attack"}, {Die, "Die"}, {Disable, "Disable"}};
    return members;
}

EnumMembers MembersOf(NPC_QuestType) {
    using enum NPC_QuestType;
    // Max is the fifth pair, after the four quest marks. The list's length is therefore one more
    // than the number of marks.
    static constexpr EnumMember members[] = {{YellowQuest, "YellowQuest"},
                                             {BlueQuest, "BlueQuest"},
                                             {YellowQuestion, "YellowQuestion"},
                                             {BlueQuestion, "BlueQuestion"},
                                             {Max, "Max"}};
    return members;
}

EnumMembers MembersOf(QuestEffectType) {
    using enum QuestEffectType;
    // Max is included here as well, so this list has three pairs for One and Two.
    static constexpr EnumMember members[] = {{One, "One"}, {Two, "Two"}, {Max, "Max"}};
    return members;
}

EnumMembers MembersOf(STUN) {
    using enum STUN;
    // The enum has a member with its own name. After the using enum, STUN inside this body means
    // the member and hides the type, which is why the pair compiles; to name the type in here you
    // would have to write enum STUN.
    static constexpr EnumMember members[] = {{NONE, "NONE"}, {STUN, "STUN"}, {MOVELOCK, "MOVELOCK"}};
    return members;
}

EnumMembers MembersOf(SKILL_ACTION_ERROR) {
    using enum SKILL_ACTION_ERROR;
    // Success is one of the pairs, so finding a name in this list doesn't mean that the skill
    // failed. The prefix belongs to the identifiers and is kept in the texts: it's
    // SKILL_ACTION_PKMODE, not PKMODE.
    static constexpr EnumMember members[] = {
        {SKILL_ACTION_SUCCESS, "SKILL_ACTION_SUCCESS"},
        {SKILL_ACTION_INDEX_ERROR, "SKILL_ACTION_INDEX_ERROR"},
        {SKILL_ACTION_COOLTIME_ERROR, "SKILL_ACTION_COOLTIME_ERROR"},
        {SKILL_ACTION_AVAILABLE_ERROR, "SKILL_ACTION_AVAILABLE_ERROR"},
        {SKILL_ACTION_TARGETERROR, "SKILL_ACTION_TARGETERROR"},
        {SKILL_ACTION_RANGE_ERROR, "SKILL_ACTION_RANGE_ERROR"},
        {SKILL_ACTION_PKMODE, "SKILL_ACTION_PKMODE"},
        {SKILL_ACTION_MASS_ERROR, "SKILL_ACTION_MASS_ERROR"},
        {SKILL_ACTION_FORCETIME_ERROR, "SKILL_ACTION_FORCETIME_ERROR"},
        {SKILL_ACTION_ERROR_STUNNOW, "SKILL_ACTION_ERROR_STUNNOW"},
        {SKILL_ACTION_RIDE_HORSE, "SKILL_ACTION_RIDE_HORSE"},
        {SKILL_ACTION_ERROR_CASTLE_BATTLE, "SKILL_ACTION_ERROR_CASTLE_BATTLE"},
        {SKILL_ACTION_ERROR_INVINCIBLE_TARGET, "SKILL_ACTION_ERROR_INVINCIBLE_TARGET"},
        {SKILL_ACTION_ERROR_INVINCIBLE_MY, "SKILL_ACTION_ERROR_INVINCIBLE_MY"},
        {SKILL_ACTION_ERROR_REGIST, "SKILL_ACTION_ERROR_REGIST"}};
    return members;
}

EnumMembers MembersOf(SP_Skill_Upgrade_Result) {
    using enum SP_Skill_Upgrade_Result;
    // Three results come without the Error_ prefix and six with it. Remain and DownGrade are in
    // the first group, so a test for the prefix doesn't separate Success from the rest.
    static constexpr EnumMember members[] = {
        {Success, "Success"},
        {Remain, "Remain"},
        {DownGrade, "DownGrade"},
        {Error_NoLearn_SkillIndex, "Error_NoLearn_SkillIndex"},
        {Error_DontHaveMaterial, "Error_DontHaveMaterial"},
        {Error_SkillLevel_Or_TextDataError, "Error_SkillLevel_Or_TextDataError"},
        {Error_Full_of_SkillLevel, "Error_Full_of_SkillLevel"},
        {Error_RankMissMatch_With_Skill_Material, "Error_RankMissMatch_With_Skill_Material"},
        {Error_NotEnogh_Gold, "Error_NotEnogh_Gold"}};
    return members;
}
