/*
 * Gives the enumerations of quests, requests and achievements as tables that pair each member with
 * its name as text. Overload resolution picks the table by the type of the argument, whose value
 * is never read, so any value of the enumeration will do. The functions share no state and can be
 * called in any order. Each table is a constant built at compile time, and a new enumerator has to
 * be added to it by hand.
 */
#include "protocol/EnumNames.h"

// The using enum holds only inside this function. That is why Main, Sub, Mission and Munpa can
// stand here without a prefix and again in the overload for QuestType, where they have other
// numbers.
EnumMembers MembersOf(QuestType_New) {
    using enum QuestType_New;
    // Null is an ordinary member with the number 8, not a mark for the end of the table.
    static constexpr EnumMember members[] = {
        {Main, "Main"},       {Sub, "Sub"},     {Special, "Special"}, {Achievements, "Achievements"},
        {Mission, "Mission"}, {Munpa, "Munpa"}, {Event, "Event"},     {Region, "Region"},
        {Null, "Null"}};
    // The table is static, so it outlives the call, and a result that refers to it stays valid.
    return members;
}

// Numbers of the two kinds of quest types can't be exchanged: 2 is Mission here but Special in
// QuestType_New, and Sub is 7 here but 1 there.
EnumMembers MembersOf(QuestType) {
    using enum QuestType;
    // A position in this table isn't the member's number: Sub stands at index 5 but has the number
    // 7, since 5 and 6 are free.
    static constexpr EnumMember members[] = {
        {Main, "Main"}, {Area, "Area"}, {Mission, "Mission"}, {Achieve, "Achieve"}, {Munpa, "Munpa"}, {Sub, "Sub"},
    };
    return members;
}

EnumMembers MembersOf(QUEST_MSG_TYPE) {
    using enum QUEST_MSG_TYPE;
    // The numbers leave wide gaps, so a member has to be found by its value and not by its index:
    // QUEST_MSG_AREA_ACCEPT is 10 at index 5, and QUEST_MSG_ERROR is 999 at index 28.
    // SpecialStart, 5, and QUEST_MSG_SPECIAL_QUEST_ACCEPT, 40, mean the same step but are separate
    // entries, because each number has its own name.
    static constexpr EnumMember members[] = {
        {QUEST_MSG_MAIN_ACCEPT, "QUEST_MSG_MAIN_ACCEPT"},
        {QUEST_MSG_MAIN_COMPLETE, "QUEST_MSG_MAIN_COMPLETE"},
        {QUEST_MSG_MAIN_REWARD, "QUEST_MSG_MAIN_REWARD"},
        {QUEST_MSG_MAIN_MOVE, "QUEST_MSG_MAIN_MOVE"},
        {SpecialStart, "SpecialStart"},
        {QUEST_MSG_AREA_ACCEPT, "QUEST_MSG_AREA_ACCEPT"},
        {QUEST_MSG_AREA_DECLINE, "QUEST_MSG_AREA_DECLINE"},
        {QUEST_MSG_AREA_WARP, "QUEST_MSG_AREA_WARP"},
        {QUEST_MSG_AREA_WARP_Complete, "QUEST_MSG_AREA_WARP_Complete"},
        {QUEST_MSG_ELSE_REWARD, "QUEST_MSG_ELSE_REWARD"},
        {WithoutQuest, "WithoutQuest"},
        {QUEST_MSG_MUNPA_ACCEPT, "QUEST_MSG_MUNPA_ACCEPT"},
        {QUEST_MSG_SPECIAL_QUEST_ACCEPT, "QUEST_MSG_SPECIAL_QUEST_ACCEPT"},
        {QUEST_MSG_SPECIAL_QUEST_WARP, "QUEST_MSG_SPECIAL_QUEST_WARP"},
        {QUEST_MSG_SPECIAL_QUEST_REWARD, "QUEST_MSG_SPECIAL_QUEST_REWARD"},
        {QUEST_MSG_SPECIAL_QUEST_CANCLE, "QUEST_MSG_SPECIAL_QUEST_CANCLE"},
        {QUEST_MSG_SPECIAL_QUEST_COMP, "QUEST_MSG_SPECIAL_QUEST_COMP"},
        {QUEST_MSG_KILLTIMEATTACK, "QUEST_MSG_KILLTIMEATTACK"},
        {QUEST_MSG_GOAL, "QUEST_MSG_GOAL"},
        {Mission_Start, "Mission_Start"},
        {Mission_ValueChange, "Mission_ValueChange"},
        {Miision_Clear, "Miision_Clear"},
        {Mission_Reward, "Mission_Reward"},
        {QUEST_MSG_NPCTALK_ON_QUEST, "QUEST_MSG_NPCTALK_ON_QUEST"},
        {QUEST_MSG_TALK_ORDER, "QUEST_MSG_TALK_ORDER"},
        {QUEST_MSG_QuestActionOn, "QUEST_MSG_QuestActionOn"},
        {QUEST_MSG_RELAY_SETTING, "QUEST_MSG_RELAY_SETTING"},
        {QUEST_MSG_ESCAPE, "QUEST_MSG_ESCAPE"},
        {QUEST_MSG_ERROR, "QUEST_MSG_ERROR"},
    };
    return members;
}

EnumMembers MembersOf(enum_RequestProcess) {
    using enum enum_RequestProcess;
    // The texts repeat the spelling of the enumerators letter for letter, REFLESH included. The
    // compiler checks only the identifier on the left; a slip in the text on the right would go
    // unnoticed.
    static constexpr EnumMember members[] = {
        {REQUEST_MSG_REQUESTLIST, "REQUEST_MSG_REQUESTLIST"},
        {REQUEST_MSG_REFLESH, "REQUEST_MSG_REFLESH"},
        {REQUEST_MSG_ACCEPT, "REQUEST_MSG_ACCEPT"},
        {REQUEST_MSG_DECLINE, "REQUEST_MSG_DECLINE"},
        {REQUEST_MSG_WARP, "REQUEST_MSG_WARP"},
        {REQUEST_MSG_Complete, "REQUEST_MSG_Complete"},
        {REQUEST_MSG_REWARD, "REQUEST_MSG_REWARD"},
        {REQUEST_MSG_GOAL, "REQUEST_MSG_GOAL"},
        {REQUEST_MSG_ACCEPT_BYITEM, "REQUEST_MSG_ACCEPT_BYITEM"},
    };
    return members;
}

EnumMembers MembersOf(enum_Achievement_Type) {
    using enum enum_Achievement_Type;
    static constexpr EnumMember members[] = {{Day, "Day"}, {Week, "Week"}, {Month, "Month"}, {Character, "Character"}};
    return members;
}

EnumMembers MembersOf(enum_InnerType) {
    using enum enum_InnerType;
    // Exception and None are both real groups with numbers of their own, 2 and 4, so both need an
    // entry.
    static constexpr EnumMember members[] = {
        {GrowUp, "GrowUp"}, {Battle, "Battle"}, {Exception, "Exception"}, {Guild, "Guild"}, {None, "None"}};
    return members;
}

// Covers only the goals that the enumeration itself declares, 1 to 56. Those in GuideGoal, from 58
// on, have the same type but are constants and not enumerators, so using enum doesn't bring them
// in, and a value such as RelicRaised, 61, has no entry here.
EnumMembers MembersOf(enum_Achievement_Goal) {
    using enum enum_Achievement_Goal;
    // Numbers begin at 1 and leave out 17, so the distance between index and number changes on the
    // way: Item_Scarp is 16 at index 15, but Item_Enchant_Try is 18 at index 16.
    static constexpr EnumMember members[] = {
        {Day_MissionClear, "Day_MissionClear"},
        {Week_MissionClear, "Week_MissionClear"},
        {Month_MissionClear, "Month_MissionClear"},
        {Kill_Monster, "Kill_Monster"},
        {Kill_User, "Kill_User"},
        {Kill_Boss, "Kill_Boss"},
        {Kill_Monster_Specific, "Kill_Monster_Specific"},
        {Die_Count, "Die_Count"},
        {Restore_Count, "Restore_Count"},
        {Consume_Coin, "Consume_Coin"},
        {Get_Coin, "Get_Coin"},
        {Login_Count, "Login_Count"},
        {Item_Use, "Item_Use"},
        {Item_Get, "Item_Get"},
        {Item_Buy, "Item_Buy"},
        {Item_Scarp, "Item_Scarp"},
        {Item_Enchant_Try, "Item_Enchant_Try"},
        {Item_Enchant_Success, "Item_Enchant_Success"},
        {Item_Craft, "Item_Craft"},
        {Reach_Level, "Reach_Level"},
        {Reach_Add_Friend, "Reach_Add_Friend"},
        {Illusion_Summon, "Illusion_Summon"},
        {Reach_Transform, "Reach_Transform"},
        {Guardian_Summon, "Guardian_Summon"},
        {Reach_Guardian, "Reach_Guardian"},
        {TwelveStone_Summon, "TwelveStone_Summon"},
        {Illusion_Synthesis, "Illusion_Synthesis"},
        {Guardian_Synthesis, "Guardian_Synthesis"},
        {TwelveStone_Synthesis, "TwelveStone_Synthesis"},
        {Skill_Achieve_20, "Skill_Achieve_20"},
        {Banpa_Join, "Banpa_Join"},
        {Banpa_Donation, "Banpa_Donation"},
        {Banpa_GoldAcc, "Banpa_GoldAcc"},
        {Banpa_SilverAcc, "Banpa_SilverAcc"},
        {Banpa_CoinAcc, "Banpa_CoinAcc"},
        {Banpa_MissionClear, "Banpa_MissionClear"},
        {GainItem_Dragon, "GainItem_Dragon"},
        {GainIllusion_Dragon, "GainIllusion_Dragon"},
        {GainGuardian_Dragon, "GainGuardian_Dragon"},
        {GainTwelveStone_Dragon, "GainTwelveStone_Dragon"},
        {GainItem_God, "GainItem_God"},
        {GainIllusion_God, "GainIllusion_God"},
        {GainGuardian_God, "GainGuardian_God"},
        {GainTwelveStone_God, "GainTwelveStone_God"},
        {SpecialDungeon_Entry, "SpecialDungeon_Entry"},
        {Achieve_Weapon_Enhancement, "Achieve_Weapon_Enhancement"},
        {Achieve_Armor_Enhancement, "Achieve_Armor_Enhancement"},
        {Achieve_Accessary_Enhancement, "Achieve_Accessary_Enhancement"},
        {Achieve_equipment_Enhancement_Try, "Achieve_equipment_Enhancement_Try"},
        {Success_equipment_Enhancement, "Success_equipment_Enhancement"},
        {Fail_equipment_Enhancement, "Fail_equipment_Enhancement"},
        {Use_StatusPoint, "Use_StatusPoint"},
        {Try_TrainingCave, "Try_TrainingCave"},
        {Achieve_Cumulative_ConnectionTime, "Achieve_Cumulative_ConnectionTime"},
        {Use_SpecialDungeonTime, "Use_SpecialDungeonTime"},
    };
    return members;
}
