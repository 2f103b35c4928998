// Gives access to the data tables. The object of a table is made when it is first used, and kept as long as the client
// runs. The loader fills the tables at start. If a table's text is missing, the table stays empty.
//
//     if (_TextData_ErrorMsg* row = TextDataHolder::GetTextData_ErrorMsg().m_dicTextData_ErrorMsg.Get(number)) ...
//
// A row has all columns of its table, also those that only the server needs; its header says "not used" beside them. A
// stat is an Item_Option in all tables that don't say otherwise.
//
// This header only declares the functions. Each is defined in the source file of its table, see tables/TableReader.h.
// Tables that few files need aren't here, but have a function of their own: Table, as in TextData_SkillTeaching::Table,
// or one in growth/OlderCollections.h.
#pragma once

// Hands out one shared object for each table class, to the code that fills it as well as to the
// code that looks rows up. Each getter is declared here and defined beside its table, where it
// calls Held with the class that it returns. Held makes the object on the first call, notes that a
// table was used, and gives the same object from then on. So a reference stays good while the
// client runs, but what the table holds depends on whether its text has been read yet.
class TextDataHolder {
public:
    // Whether any table has been used. The loader is the first to do so.
    static bool InstanceCheck() { return isUsed; }

    // The word "class" in the return type also declares that class, outside of TextDataHolder. So
    // this header includes no table, and a change to one table's columns doesn't rebuild all users
    // of the others. A reference to an incomplete class is enough to call the getter; whoever uses
    // a member of the table must include the table's own header too.
    static class TextData_PCInfo& GetTextData_PCInfo();
    // PictureOfNpc looks a row up here by number and takes strIdle_Image if the asking row holds
    // "0". Find may give null, so its result is tested before use.
    static class TextData_NPCInfo& GetTextData_NPCInfo();
    static class TextData_AttackTime& GetTextData_AttackTime();
    // PictureOfItem takes strItem_Sprite from here in the same way. It does the lookup even when
    // the asking row has its own picture, because the row is an argument of OwnOr.
    static class TextData_ItemInfo& GetTextData_ItemInfo();
    static class TextData_SelectBoxInfo& GetTextData_SelectBoxInfo();
    static class TextData_NPCShopInfo& GetTextData_NPCShopInfo();
    static class TextData_AutoShopInfo& GetTextData_AutoShopInfo();
    static class TextData_ExpInfo& GetTextData_ExpInfo();
    static class TextData_SKillInfo& GetTextData_SKillInfo();
    static class TextData_SpecialSkill& GetTextData_SpecialSkill();
    static class TextData_SkillUpgradeInfo& GetTextData_SkillUpgradeInfo();
    // This name has an underscore after "Get", so a search for "GetTextData_" doesn't find it.
    static class TextData_EnchantAddInfo& Get_TextData_EnchantAddInfo();
    static class TextData_ItemEnchantInfo& GetTextData_ItemEnchantInfo();
    static class TextData_ItemDisassembleInfo& GetTextData_ItemDisassembleInfo();
    static class TextData_FiveElement& GetTextData_FiveElement();
    static class TextData_ItemElementOption& GetTextData_ItemElementOption();
    static class TextData_ItemElementEnchantInfo& GetTextData_ItemElementEnchantInfo();
    static class TextData_RingWork& GetTextData_RingWork();
    static class TextData_ItemCreationInfo& GetTextData_ItemCreationInfo();
    static class TextData_ItemAcquireInfo& GetTextData_ItemAcquireInfo();
    static class TextData_MunpaMarkPreset& GetTextData_MunpaMarkPreset();
    static class TextData_MunpaMarkColorInfo& GetTextData_MunpaMarkColorInfo();
    static class TextData_MunpaLevelInfo& GetTextData_MunpaLevelInfo();
    static class TextData_MunpaAttendanceInfo& GetTextData_MunpaAttendanceInfo();
    static class TextData_NPCTalkInfo& GetTextData_NPCTalkInfo();
    static class TextData_QuestInfo& GetTextData_QuestInfo();
    static class TextData_QuestHelp& GetTextData_QuestHelp();
    static class TextData_Mission& GetTextData_Mission();
    // Tables_NotBuilt.cpp has a weak definition of this getter, which the linker drops when a
    // source file brings an ordinary one. The weak one returns a static table of its own instead
    // of calling Held, so using it leaves isUsed as it was.
    static class TextData_Request& GetTextData_Request();
    // SP_Random::GetGachaType looks a number up here after it has ruled out the range of
    // DrawWithoutGoods. A number without a row gives GachaType::Null.
    static class TextData_CashShop& GetTextData_CashShop();
    static class TextData_GachaRateInfo& GetTextData_GachaRateInfo();
    static class TextData_PackageInfo& GetTextData_PackageInfo();
    static class TextData_AttendInfo& GetTextData_AttendInfo();
    static class TextData_AuctionEventInfo& GetTextData_AuctionEventInfo();
    static class TextData_GrowPackage& GetTextData_GrowPackage();
    static class TextData_Define& GetTextData_Define();
    static class TextData_SpecialDungeonInfo& GetTextData_SpecialDungeonInfo();
    // Here and in the next line the getter's name ends in "Info" but the class name doesn't. The
    // definition has to pass the class name to Held, since Held's argument decides which object is
    // returned.
    static class TextData_MunpaRaid& GetTextData_MunpaRaidInfo();
    static class TextData_MunpaDungeon& GetTextData_MunpaDungeonInfo();
    static class TextData_DropListInfo& GetTextData_DropListInfo();
    static class TextData_DropItemGroupInfo& GetTextData_DropItemGroupInfo();
    static class TextData_ProhibitedWordsList& GetTextData_ProhibitedWordsList();
    // The class is TextData_MunpaSpecialBuffInfo, although the getter says "Normal". Look for the
    // columns under the name of the class.
    static class TextData_MunpaSpecialBuffInfo& GetTextData_MunpaNormalBuffInfo();
    // Both names have "Textdata" with a small d, and a case-sensitive search for "TextData" passes
    // over this line.
    static class Textdata_Mupa_WeeklyReward& GetTextdata_MupaWeeklyReward();
    static class TextData_EightStoneInfo& GetTextData_EightStoneInfo();
    // CastleInfo and CastleInfo_New further below are two classes, so Held keeps two objects.
    // Filling one doesn't change the other.
    static class TextData_CastleInfo& GetTextData_CastleInfo();
    static class TextData_NPCEnchantInfo& GetTextData_NPCEnchantInfo();
    static class TextData_SetItemInfo_New& GetTextData_SetItemInfo_New();
    // Reading this table clears its list and fills it again in the same object, so a reference
    // from before sees the new entries. While the list is empty, AllowedErrorCheck returns false
    // for any message.
    static class TextData_AllowedErrorList& GetTextData_AllowedErrorList();
    static class TextData_ErrorMsg& GetTextData_ErrorMsg();
    static class TextData_SuJibInfo& GetTextData_SuJibInfo();
    static class TextData_SuJibInfo_Item& GetTextData_SuJibInfo_Item();
    static class TextData_SinSuInfo& GetTextData_SinSuInfo();
    static class TextData_SinSuPayBackInfo& GetTextData_SinSuPayBackInfo();
    // TextData_SinSuCollectionInfo and TextData_SinsuCollect in the next line are separate tables.
    // Mind the capital S when choosing between them.
    static class TextData_SinSuCollectionInfo& GetTextData_SinSuCollectionInfo();
    static class TextData_SinsuCollect& GetTextData_SinsuCollect();
    static class TextData_DrawEventInfo& GetTextData_DrawEventInfo();
    static class TextData_RelicInfo& GetTextData_RelicInfo();
    static class TextData_RelicPartsInfo& GetTextData_RelicPartsInfo();
    static class TextData_RelicTributeInfo& GetTextData_RelicTributeInfo();
    static class TextData_TraningCaveInfo& GetTextData_TraningCaveInfo();
    static class TextData_ItemRedraw& GetTextData_ItemRedraw();
    static class TextData_EventNewSeven& GetTextData_EventNewSeven();
    static class TextData_WarpInfo& GetTextData_WarpInfo();
    static class TextData_NPCBookInfo& GetTextData_NPCBookInfo();
    static class TextData_ItemMakeInfo_New& GetTextData_ItemMakeInfo_New();
    static class TextData_CookRecipe& GetTextData_CookRecipeInfo();
    static class TextData_TransformInfo& GetTextData_TransformInfo();
    static class TextData_TransformCollectionInfo& GetTextData_TransformCollectionInfo();
    static class TextData_GyeongMaekInfo& GetTextData_GyeongMaekInfo();
    static class TextData_GyeongMaekEnchantInfo& GetTextData_GyeongMaekEnchantInfo();
    static class TextData_TrainingCenter& GetTextData_TrainingCenter();
    static class TextData_ItemDogam& GetTextData_ItemDogam();
    static class TextData_NPCPosInfo& GetTextData_NPCPosInfo();
    static class TextData_BangpaBuffInfo& GetTextData_BangpaBuffInfo();
    static class TextData_BangpaBuffCoin_Info& GetTextData_BangpaBuffCoin_Info();
    static class TextData_DailyDungeon& GetTextData_DailyDungeon();
    static class TextData_PartyDungeon& GetTextData_PartyDungeon();
    static class TextData_CastleInfo_New& GetTextData_CastleInfo_New();
    static class TextData_SpecialItemCreationInfo& GetTextData_SpecialItemCreationInfo();
    static class TextData_InfinityTower& GetTextData_InfinityTower();
    static class TextData_AccumulatePayment& GetTextData_AccumulatePayment();
    // BossAreaInfo asks this table twice with the same group and local index: i32StateIndex passes
    // the place of the state, i32NextIndex that of the next one.
    static class TextData_BossArea& GetTextData_BossArea();
    static class TextData_MunpaMission& GetTextData_MunpaMission();
    static class TextData_BangpaRaid& GetTextData_BangpaRaid();
    static class TextData_BangpaBuffRankInfo& GetTextData_BangpaBuffRankInfo();
    static class TextData_EngraveTransform& GetTextData_EngraveTransform();
    // Not the same table as TextData_AwakeningInfo further below; each has its own getter and
    // object.
    static class TextData_Awakening& GetTextData_Awakening();
    static class TextData_ItemReforge& GetTextData_ItemReforge();
    static class TextData_ItemReforgeRate& GetTextData_ItemReforgeRate();
    static class TextData_AwakeTrans& GetTextData_AwakeTrans();
    static class TextData_NPCSpine& GetTextData_NPCSpine();
    static class TextData_WorldBangPaMarkInfo& GetTextData_WorldBangPaMarkInfo();
    static class TextData_WorldBangPaRewardInfo& GetTextData_WorldBangPaRewardInfo();
    // The getter leaves out the "Pa" that the class and the neighbouring getters have.
    static class TextData_WorldBangPaBossInfo& GetTextData_WorldBangBossInfo();
    static class TextData_WorldBangPaBuffInfo& GetTextData_WorldBangPaBuffInfo();
    static class TextData_CharacterStatInfo& GetTextData_CharacterStatInfo();
    static class TextData_AttackInfo& GetTextData_AttackInfo();
    static class TextData_MonsterDogamInfo& GetTextData_MonsterDogamInfo();
    static class TextData_SoulFire& GetTextData_SoulFire();
    static class TextData_SoulFireEnchantInfo& GetTextData_SoulFireEnchantInfo();
    static class TextData_ZodiacStoneInfo& GetTextData_ZodiacStoneInfo();
    static class TextData_ZodiacStoneSlotInfo& GetTextData_ZodiacStoneSlotInfo();
    static class TextData_ZodiacStoneSlotSetInfo& GetTextData_ZodiacStoneSlotSetInfo();
    static class TextData_SkillproficiencyInfo& GetTextData_SkillProficiencyInfo();
    // PictureOfTablet goes to the dictionary m_dicTextData_MapaeInfo_Each directly instead of
    // through a Find function, and takes strMapae_Icon from the row. A tablet without a row leaves
    // the asking row's "0" as it is.
    static class TextData_MapaeInfo& GetTextData_MapaeInfo();
    static class TextData_MapaeSlotInfo& GetTextData_MapaeSlotInfo();
    static class TextData_MapaeCollectionInfo& GetTextData_MapaeCollectionInfo();
    // The getter says "Growth" and the class "Growup".
    static class TextData_MapaeGrowupInfo& GetTextData_MapaeGrowthInfo();
    static class TextData_Alchemy& GetTextData_Alchemy();
    static class TextData_ExplanationInfo& GetTextData_ExplanationInfo();
    static class TextData_StatWeight& GetTextData_StatWeight();
    static class TextData_FortuneInfo& GetTextData_FortuneInfo();
    static class TextData_FortuneDestinyInfo& GetTextData_FortuneDestinyInfo();
    static class TextData_FortuneCostInfo& GetTextData_FortuneCostInfo();
    static class TextData_SinSeongInfo& GetTextData_SinSeongInfo();
    static class TextData_DoonGapJadeInfo& GetTextData_DoonGapJadeInfo();
    static class TextData_StationInfo& GetTextData_StationInfo();
    static class TextData_BuffInfo& GetTextData_BuffInfo();
    // The three getters of the season pass add "Info" to the names of their classes. The pass, its
    // missions and its rewards are separate objects.
    static class TextData_SeasonPass& GetTextData_SeasonPassInfo();
    static class TextData_SeasonPass_Mission& GetTextData_SeasonPass_MissionInfo();
    static class TextData_SeasonPass_Reward& GetTextData_SeasonPass_RewardInfo();
    static class TextData_EventInfo& GetTextData_EventInfo();
    static class TextData_LevelLimitInfo& GetTextData_LevelLimitInfo();
    static class TextData_RankRewardInfo& GetTextData_RankRewardInfo();
    static class TextData_CameraAction& GetTextData_CameraAction();
    static class TextData_LoadingImageInfo& GetTextData_LoadingImageInfo();
    static class TextData_UIToolTip& GetTextData_UIToolTip();
    static class TextData_ShortcutInfo& GetTextData_ShortcutInfo();
    static class TextData_YutnoriEventInfo& GetTextData_YutnoriEventInfo();
    static class TextData_BossRaidInfo& GetTextData_BossRaidInfo();
    static class TextData_BossRaidRewardInfo& GetTextData_BossRaidRewardInfo();
    static class TextData_AddEffectInfo& GetTextData_AddEffectInfo();
    static class TextData_SeasonMonsterDogam& GetTextData_SeasonMonsterDogam();
    static class TextData_DPSDungeonRewardInfo& GetTextData_DPSDungeonRewardInfo();
    static class TextData_DPSDungeonInfo& GetTextData_DPSDungeonInfo();
    static class TextData_TranscendenceItemInfo& GetTextData_TranscendenceItemInfo();
    static class TextData_CastleNpcInfo& GetTextData_CastleNpcInfo();
    static class TextData_CastleRewardInfo& GetTextData_CastleRewardInfo();
    static class TextData_CastleWarpInfo& GetTextData_CastleWarpInfo();
    static class TextData_CastleDungeonInfo& GetTextData_CastleDungeonInfo();
    static class TextData_WaveDungeonInfo& GetTextData_WaveDungeonInfo();
    static class TextData_WaveRankRewardInfo& GetTextData_WaveRankRewardInfo();
    static class TextData_WaveCardInfo& GetTextData_WaveCardInfo();
    static class TextData_CashStorePopUp& GetTextData_CashStorePopUp();
    static class TextData_NpcSummonEventInfo& GetTextData_NpcSummonEventInfo();
    static class TextData_RelicClimax& GetTextData_RelicClimax();
    static class TextData_CastleSuccessiveReward& GetTextData_CastleSuccessiveReward();
    // PC_Info_New::GetNameWithServer uses this table if the server number isn't 0. With a row the
    // result reads like "name[server]"; without one it is the name alone, so a table that is still
    // empty just leaves the server out.
    static class TextData_ChangeServer& GetTextData_ChangeServer();
    static class TextData_ChangeJobInfo& GetTextData_ChangeJobInfo();
    static class TextData_WorldHuntingInfo& GetTextData_WorldHuntingInfo();
    // The record book, its options and its pieces are three tables, and as with the gems below,
    // "Info" stands in the getters but not in the classes.
    static class TextData_RecordBook& GetTextData_RecordBookInfo();
    static class TextData_RecordOption& GetTextData_RecordOptionInfo();
    static class TextData_RecordPiece& GetTextData_RecordPieceInfo();
    static class TextData_NPCFunctionInfo& GetTextData_NPCFunctionInfo();
    static class TextData_Gem& GetTextData_GemInfo();
    static class TextData_GemSet& GetTextData_GemSetInfo();
    static class TextData_GuildArmory& GetTextData_GuildArmory();
    static class TextData_GuildArmoryPoint& GetTextData_GuildArmoryPoint();
    // One table object answers two lookups: GetOptionInfo by shape, rank and sub index, and
    // GetEmblemInfo by shape and rank. IsValidEmblemData needs both to succeed for a slot whose
    // sub index isn't 0, so while this table is empty, an item with such a slot counts as invalid.
    static class TextData_Emblem& GetTextData_EmblemInfo();
    static class TextData_RouletteEventInfo& GetTextData_RouletteEventInfo();
    static class TextData_AwakeningInfo& GetTextData_AwakeningInfo();
    static class TextData_MeditationInfo& GetTextData_MeditationInfo();
    static class TextData_MeditationLimitInfo& GetTextData_MeditationLimitInfo();
    static class TextData_EmblemSuccessionInfo& GetTextData_EmblemSuccessionInfo();
    static class TextData_GuideQuest& GetTextData_GuideQuest();
    static class TextData_GuideMissionInfo& GetTextData_GuideMissionInfo();
    static class TextData_ContributionEventInfo& GetTextData_ContributionEventInfo();
    static class TextData_FreeDiamondInfo& GetTextData_FreeDiamondInfo();
    static class TextData_Restoration& GetTextData_Restoration();
    static class TextData_ForsakenLandInfo& GetTextData_ForsakenLandInfo();
    static class TextData_BaseScreenMenu& GetTextData_BaseScreenMenu();
    static class TextData_LevelPopUp& GetTextData_LevelPopUp();

private:
    // All the functions above consist of a call of this one.
    template <typename Table>
    static Table& Held() {
        // Set before the table is made, and by any call, also one that merely looks something up.
        // So InstanceCheck tells that a table was asked for, not that a text has been read.
        isUsed = true;
        // Each class used as Table gets its own static, made on the first call, and C++ lets just
        // one thread make it. The class must be complete here, which is why the getters are
        // defined in source files that include the table's header.
        static Table& table = *new Table; // never destroyed, since objects may still use it while the client ends
        return table;
    }
    // Shared by all tables. "inline" lets it be defined in the header, though many source files
    // include it. Nothing sets it back to false.
    static inline bool isUsed = false;
};
