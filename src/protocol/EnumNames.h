// Gives the names of enumeration values, for the log, tables, preferences and layouts, which set fields by them, such
// as _e_OpenType=e_Mugong_Appearance.
#pragma once

#include "engine/EnumMember.h"
#include "protocol/Enums.h"

#include <cstddef>
#include <optional>
#include <string>
#include <string_view>

// When two names share a value, the one listed earlier is returned. Without a match the result is
// the number in decimal.
std::string NameAmong(EnumMembers members, int value);
// Points to the entry itself, not to a copy, so what members refers to must outlive the pointer.
// Null when no name matches; case counts, and a number written by NameAmong is not read back.
const EnumMember* MemberAmong(EnumMembers members, std::string_view name);

// The name of the value, or its number when it has no name.
template <typename E>
std::string EnumName(E value) {
    // MembersOf is declared only below: the compiler finds it through the namespace of E when the
    // template is instantiated. An enumeration without an overload of its own does not compile
    // here, since enumerations don't convert into each other.
    return NameAmong(MembersOf(value), static_cast<int>(value));
}

// The value with exactly this name, if there is one.
template <typename E>
std::optional<E> EnumOfName(std::string_view name) {
    // E() chooses the overload by its type; it is 0 even if no member has that value. EnumName
    // passes a real value instead, so an overload must give the same list for both.
    const EnumMember* member = MemberAmong(MembersOf(E()), name);
    return member ? std::optional(static_cast<E>(member->Value)) : std::nullopt;
}

// All values in the order of their declaration. Call it as MembersOf(PCJob()).

EnumMembers MembersOf(enum_FriendOrAlert);
EnumMembers MembersOf(CP_DISPOSITION_CHANGE_enum_Type);
EnumMembers MembersOf(enum_BossAreaType);
EnumMembers MembersOf(enum_TryWarpBit);
EnumMembers MembersOf(PCPartisan_2914K);
EnumMembers MembersOf(SocialLoginType);
EnumMembers MembersOf(enum_UICon);
EnumMembers MembersOf(UILock);
EnumMembers MembersOf(enum_SortingLayer);
EnumMembers MembersOf(enum_TextColor);
// Rewards for the seven days carry WeekReward numbers instead: 2 has to go through
// WeekReward::KindOf, which gives Coin, before EnumName can name it.
EnumMembers MembersOf(enum_CoinType);
EnumMembers MembersOf(enum_WindowType);
EnumMembers MembersOf(SCROLL_TYPE);
EnumMembers MembersOf(ITEM_SIZE_STATE);
EnumMembers MembersOf(CharacterType);
EnumMembers MembersOf(DeadOrAlive);
EnumMembers MembersOf(PCStandType);
EnumMembers MembersOf(e_StateModifiers);
EnumMembers MembersOf(JOB_TYPE);
EnumMembers MembersOf(SkillType_New);
// EffectUnits.h adds kinds without names here: EnumName gives "64" for EffectKind::MoreExperience,
// and EnumOfName finds nothing for "MoreExperience".
EnumMembers MembersOf(Skill_Option_Harvolen);
EnumMembers MembersOf(AttackDir);
EnumMembers MembersOf(PCJob);
EnumMembers MembersOf(enum_OpenType);
EnumMembers MembersOf(enum_MugongDetail_Text);
EnumMembers MembersOf(enum_MapType);
EnumMembers MembersOf(enum_MapSize);
EnumMembers MembersOf(enum_Camera);
EnumMembers MembersOf(enum_MapZone);
EnumMembers MembersOf(enum_LightEff);
EnumMembers MembersOf(enum_MiniMapUse);
EnumMembers MembersOf(enum_Ride);
EnumMembers MembersOf(enum_PVP);
EnumMembers MembersOf(enum_Weather);
EnumMembers MembersOf(enum_CharLight);
EnumMembers MembersOf(enum_MapDisplayType);
EnumMembers MembersOf(PlayType);
EnumMembers MembersOf(enum_CostType);
EnumMembers MembersOf(StatType2914K);
EnumMembers MembersOf(TalkPosType);
EnumMembers MembersOf(enum_Item_EquipType);
EnumMembers MembersOf(ItemDetailType);
EnumMembers MembersOf(Item_Option);
EnumMembers MembersOf(enum_ItemRank_Harvolen);
EnumMembers MembersOf(enum_DetailButton);
EnumMembers MembersOf(enum_EnchantMaterType);
EnumMembers MembersOf(QuestType_New);
// A type apart from QuestType_New: a number cast to the wrong one of the two still compiles, but
// is looked up in the other list.
EnumMembers MembersOf(QuestType);
EnumMembers MembersOf(QUEST_MSG_TYPE);
EnumMembers MembersOf(enum_RequestProcess);
EnumMembers MembersOf(enum_Achievement_Type);
EnumMembers MembersOf(enum_InnerType);
EnumMembers MembersOf(enum_Achievement_Goal);
EnumMembers MembersOf(enum_ChatType);
EnumMembers MembersOf(enum_HrfType);
EnumMembers MembersOf(enum_ChatSetting);
EnumMembers MembersOf(MailTab);
EnumMembers MembersOf(enum_FriendType);
EnumMembers MembersOf(RaidProcess_Type);
EnumMembers MembersOf(AuctionErrorType);
EnumMembers MembersOf(enum_CastleType);
EnumMembers MembersOf(CASTLE_TIME_STATE);
EnumMembers MembersOf(WORLD_CASTLE_TIME_STATE);
EnumMembers MembersOf(DungeonUITab);
EnumMembers MembersOf(DailyDungeon_Type);
EnumMembers MembersOf(enum_EventData);
EnumMembers MembersOf(DealListType);
EnumMembers MembersOf(enum_AllGoodsType);
EnumMembers MembersOf(enum_AppearanceType);
EnumMembers MembersOf(RewardType);
EnumMembers MembersOf(EngravingUpgradeType);
EnumMembers MembersOf(UICon_Gem_Color);
EnumMembers MembersOf(RelicSpriteType);
EnumMembers MembersOf(CHARACTER_STAT);
EnumMembers MembersOf(AreaType);
EnumMembers MembersOf(ItemEquipPos);
EnumMembers MembersOf(TutorialType);
EnumMembers MembersOf(ArrowDirType);
EnumMembers MembersOf(CP_CASH_ITEM_WARP_enum_Type);
// Values are compared whole. If 1 and 2 are joined to 3, EnumName gives "3" unless a member has
// just that value.
EnumMembers MembersOf(SettingBit_Control_BattleTargeting);
EnumMembers MembersOf(QuickSetting_Recovery);
EnumMembers MembersOf(QuickSetting_Option2);
EnumMembers MembersOf(QuickSetting_Option);
EnumMembers MembersOf(SHORTCUT_KEY);
