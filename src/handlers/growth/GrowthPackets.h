// Messages about everything except items that makes the character stronger: guardians, transformations, tablets,
// relics, fortunes, clones, books and collections.
#pragma once

#include "engine/Standard.h"
#include "protocol/Forward.h"

class _TextData_SuJibInfo;

class GrowthPackets {
public:
    // --- Guardians and transformations that the player owns (Guardians.cpp)
    void ReceiveSinsuList(const SP_SinSu_List& packet);
    void ReceiveSinsu(const SP_SinSu& packet);
    void ReceiveSinsuCollect(const SP_SinSu_Collect& packet);
    void ReceiveSinsuQuickSlot(const SP_SinSu_QuickSlot& packet);
    void ReceiveSinSuCombine(const SP_SinSu_Combine& packet);
    void ReceiveSinsuScrap(const SP_SINSUSCRAP& packet);
    void ReceiveSinsuGrow(const SP_SINSUGROW& packet);
    void ReceiveSkinChange(const SP_SKIN_EQUIP& packet);

    // --- Calling a guardian, and transforming (GuardianCalls.cpp)
    void ReceiveSinsuSelect(const SP_SINSUSELECT& packet);
    void ReceiveSinsuSoket(const SP_SINSUSOKET& packet);
    void ReceiveSinsuSummon(const SP_SinSu_Summon& packet);
    void ReceiveSinSuBuff(const SP_UI_TIME_SETTING& packet);
    void ReceiveSinSuAppear(const SP_SinSu_Appear& packet);
    void ReceiveSinSuAppearNew(const SP_SinSu_Appear_New& packet);
    void ReceiveSinSuDisAppear(const SP_SinSu_DisAppear& packet);

    // --- Engraved options (DivineNature.cpp)
    void ReceiveSinSungBuyeo(const SP_SinSung_Buyeo& packet);
    void ReceiveApplySinSungBuyeo(const SP_Apply_SinSung_Buyeo& packet);
    void ReceiveAvatarEngrave(const SP_AVATAR_ENGRAVE& packet);

    // --- Awakenings and the meditation (Awakening.cpp)
    void ReceiveAllAwakeningData(const SP_AllAwakeningData& packet);
    void ReceiveTryAwake(const SP_TryAwake& packet);
    void ReceiveAwakenTry(const SP_AWAKENING_TRY& packet);
    void ReceiveAwakenPoint(const SP_AWAKENING_POINT& packet);
    void ReceiveMeditationPoint(const SP_MEDITATION_POINT& packet);
    void ReceiveMeditationTry(const SP_MEDITATION_TRY& packet);

    // --- Tablets, and the flag of the mount (Tablets.cpp)
    void ReceivemapaeList(const SP_MAPAE_LIST& packet);
    void ReceiveMapae(const SP_MAPAE& packet);
    void ReceiveMapaeUpgrade(const SP_MAPAE_UPGRADE& packet);
    void ReceiveMapaeEvolution(const SP_MAPAE_EVOLUTION& packet);
    void ReceiveMapaeAuto(const SP_MAPAE_AUTO& packet);
    void ReceiveMapaeGet(const SP_MAPAE_GET& packet);
    void ReceivemapaePiece(const SP_MAPAE_PIECE& packet);
    void ReceivemapaeCollection(const SP_MAPAE_COLLECTION& packet);
    void ReceiveMapaeSlotEnchant(const SP_MAPAE_SLOT_ENCHANT& packet);
    void ReceiveHorseFlagAvailable(const SP_HORSE_FLAG& packet);
    void ReceiveHorseFlagAppear(const SP_HORSE_FLAG_APPEAR& packet);

    // --- Soul fires (SoulFire.cpp)
    void ComputeNeedSoulFire(); // adds up what the fires cost that are on
    void ReceiveSoulFire(const SP_SOULFIRE_INFO& packet);
    void ReceiveSoulFireCount(const SP_SOULFIRE_COUNT& packet);
    void ReceiveSoulFireEnchat(const SP_SOULFIRE_ENFORCE& packet);
    void ReceiveSoulFireOnOff(const SP_SOULFIRE_ONOFF& packet);
    void ReceiveSoulFireDetail(const SP_SOULFIRE_DETAIL_ONOFF& packet);

    // --- Relics and their energy (Relics.cpp)
    void ReceiveRelicList(const SP_RELICS_LIST& packet);
    void ReceiveRelecOpen(const SP_RELICS_OPEN& packet);
    void ReceiveRelecEnergy(const SP_RELICS_STRENGTH& packet);
    void ReceiveRelicHunnapPoint(const SP_RELIC_HUNNAP_POINT& packet);
    void ReceiveHunnap(const SP_HUNNAP& packet);
    void ReceiveRelicHunnap(const SP_RELIC_HUNNAP& packet);

    // --- Meridians (Meridians.cpp)
    void ReceiveGyeongmaekList(const SP_GYEONGMAEK_LIST& packet);

    // --- Fortunes (Fortunes.cpp)
    void ReceiveFortuneProcess(const SP_FORTUNE& packet);
    void ReceiveFortuneOptionLock(const SP_FORTUNE_LOCK& packet);

    // --- Fortune pages of the equipment presets (FortunePresets.cpp)
    void ReceiveFortunePresetInfo(const SP_FORTUNE_PRESET_INFO& packet);
    void ReceiveFortunePresetApply(const SP_FORTUNE_PRESET& packet);

    // --- Alchemy (Alchemy.cpp)
    void AlchemyItemListProcess(const SP_ALCHEMY_ITEM_LIST& packet);
    void AlchemyResultItemProcess(const SP_ALCHEMY_ITEM& packet);
    void ClickAlchemyOpen(); // opens the jar again after a draw

    // --- Clones (Clones.cpp)
    void ReceiveCloneSummon(const SP_CLONE_SUMMON_PROCESS& packet);
    void ReceiveCloneInfoList(const SP_CLONE_INFO_LIST& packet);
    void ReceiveUpdateCloneInven(const SP_UPDATE_CLONE_INVEN& packet);
    void ReceiveCloneInsertInven(const SP_INSERT_CLONE_INVEN& packet);
    void ReceiveCloneUpdateExpCoin(const SP_UPDATE_CLONE_EXPCOIN& packet);
    void ReceiveCloneInvenTradeItem(const SP_CLONE_INVEN_TRADE_ITEM& packet);
    void ReceiveCloneName(const SP_UPDATE_CLONE_NAME& packet);
    void ReceiveCloneAllSetting(const SP_UPDATE_CLONE_SETTING_INFO& packet);
    void ReceiveCloneSetting(const SP_UPDATE_CLONE_SETTING& packet);
    void ReceiveCloneAdd(const SP_OPEN_CLONE_COUNT& packet);

    // --- The books of items and of monsters (ItemBook.cpp)
    void ReceiveDogamList(const SP_Dogam_List& packet);
    void ReceiveDogamRegist(const SP_DogamRegist& packet);
    void ReceiveDogamRegistList(const SP_DOGAM_REGIST_BULK& packet);
    void ReceiveMonsterDogamInput(const SP_MONSTER_DOGAM_INPUT& packet);
    void ReceiveMonsterDogamReward(const SP_MONSTER_DOGAM_REWARD& packet);
    void ReceiveSeasonMonsterDogam(const SP_SEASON_MONSTER_COLLECTION& packet);

    // --- Collections (Collections.cpp)
    void ReceiveSuJibList(const SP_SuJib_List& packet);
    void ReceiveSuJibRegist(const SP_SuJibRegist& packet);
    void SujibItemReward(const _TextData_SuJibInfo& set); // shows the items for a complete collection
    // These find out anew which collections are complete: of items, of guardians, and of transformations.
    void SetSuJibAttain();
    void SetSinSuSuJibAttain();
    void SetTransformSuJibAttain();
    // The server tells that a collection is complete; i32AddIndex: its row in the table.
    void AddSinSuSuJibAttain(int i32AddIndex);
    void AddTransformSuJibAttain(int i32AddIndex);

    // --- The record book (Chronicles.cpp)
    void ReceiveChronicleList(const SP_CHRONICLE_LIST& packet);
    void ReceiveChronicleRegist(const SP_CHRONICLE_REGIST& packet);
    void ReceiveRerollChronicleOption(const SP_CHRONICLE_OPTION_REROLL& packet);
    void ReceiveSelectChronicleOption(const SP_CHRONICLE_OPTION_SELECT& packet);
    void ReceiveChronicleReward(const SP_CHRONICLE_COMPLETE& packet);
};
