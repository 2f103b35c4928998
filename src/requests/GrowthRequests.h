// The player's requests about everything beside items that makes his character stronger.
#pragma once

#include "engine/Containers.h"
#include "protocol/Forward.h"

struct CloneSetting;
enum class enum_AwakenType : int32_t;
enum class UICon_Gem_Color : int32_t;

class GrowthRequests {
public:
    // --- Guardians and transforms
    void SinSu_Combine(const List<int>& sinSu_Info, int iType);                      // a SpiritKind
    void SinSung_Enchant(int iType, int iSinsuIndex, uint64_t unique, int iLockBit); // a NatureRoll
    void Apply_SinSung_Buyeo(int confirm, int iType);                 // confirm: a RollAnswer; iType: a SpiritKind
    void SinSu_QuickSlot(int iType, int iSlotIndex, int iSinsuIndex); // a SpiritPlace
    void SinSu_Summon(int iType, int iSinsuIndex = 0);                // a SpiritCall for a transform
    void SuhoSelect(int Type, int i32SuhoIndex = 0);                  // a SpiritCall for a guardian
    // The guardians beside the summoned one: two in main slots, then two others.
    void SuhoPlace(const List<int>& others);
    void SuhoScrap(const List<int>& i32ArrSuhoId, const List<int>& i32ArrSuhoId_Count);
    void Transform_Engrave(int i32TransformIndex, uint64_t i32MaterialUnique);
    void SendSkinEquip(int iType, int iSkinIndex); // an enum_AppearanceType

    // --- Drawing results again, and rewards for failed combinations
    void SendRedraw(int _iActionType, int _iType, int _iRedrawUnique);                // a RedrawAnswer, a ConfirmType
    void SendRedrawList(int _iType, int _iStartIndex = 0);                            // a ConfirmType
    void SendSelectRedraw(int type, int unique, const List<int>& candidateList);      // a ConfirmType
    void Request_Synthesis_FullStack_Reward(int _i32RewardType, int _i32RewardGrade); // a RewardType
    void Request_Synthesis_FullStack_Count(int _i32RewardType);                       // a RewardType

    // --- Gems
    void RequestGemList();
    void RequestGemEquip(bool isEquip, int pageidx, UICon_Gem_Color gemColor, int64_t gemUnique);
    void RequestGemCombine(const List<int64_t>& UniqueList);
    void RequestGemAutoCombine(const List<int64_t>& UniqueList);
    void RequestGemLock(bool isLock, int64_t gemUnique);
    void FiveGem_Combine(const List<uint64_t>& targetUnique, const List<int>& targetCount);

    // --- Emblems
    void RequestEmblemList();
    void RequestEmblemSlotOpen(int type, uint64_t itemUnique); // an EmblemSlot
    void RequestEmblemSlotOpen(uint64_t itemUnique);           // draws new slots for the item's emblem
    void RequestEmblemSlotInit(uint64_t itemUnique);           // removes what is engraved in the slots
    void RequestEmblemOptionGacha(int slotIdx, int emblemIdx, uint64_t itemUnique);
    void RequestEmblemCombine(const List<int64_t>& combineList);
    void SendEmblemSuccession(uint64_t uTagetUnique, uint64_t uMaterialUnique);

    // --- Stones
    void EightStoneCombine(const List<int>& _Info);
    void EightStoneRegist(int iType, const List<int>& id); // CP_EightStone_Regist::Equip or Release
    void EightStoneSet(int board);                // the set of stones to use: Character::BlackBoard or WhiteBoard
    void RegistZodiacStone(int place, int stone); // place: from 0, or Zodiac::Crest; stone 0 empties it
    void AllAutoEquipZodiacStone(const List<int>& index);
    void SynthesisZodiac(const List<int>& array);
    void SendZodiacSlotIndex(int index);

    // --- Tablets
    void RegistMapae(int iType, int unique, int slotIdx); // an ENUM_MAPAE_REQUEST_TYPE
    void ScrapAllMapae(const List<int>& mapaeList, int count);
    void MapaeGrowUp(int type, int mapaeIdx, int stationIdx); // a TabletGrowth
    void MapaeEvolution(int mapaeIdx, const List<int>& materialMapaeIdx, int stationIdx);
    void SendMapaeSlotEnchant(uint32_t index);

    // --- Soul fires
    void SendSoulFireEnchant(int Type, int GroupIndex, int Stap); // a SoulFireTry
    void SendSoulFireOnOff(bool on);
    void SendSoulFireDetail(int Detail); // a bit for each fire that burns

    // --- Relics and meridians
    void RestoreRelic(int relicIdx, int iMaterialIndex, int iType); // a RelicTry
    void SendRelicHunnap(const List<int>& materialIndexes, const List<int>& materialCounts);
    void SendGyeongMaekList();
    void SendGyeongMaekOpen(int iType, int iGroup, int iSubGroup); // a MeridianAction

    // --- Awakenings, and changing the class. These, fortunes and training are in GrowthRequests_Training.cpp
    void TryAwake(int i32AwakePageNum, int item); // item: what the player pays with
    void Awakening(int i32JobNum);
    void SendAwakenTry(enum_AwakenType type, int spirit);
    void SendMeditationTry(int iTab);
    void SendJobChange(const CP_CHANGE_JOB& packet);

    // --- Fortunes
    // iRequestType: a FortuneAction.
    void SendFortune(int iRequestType, int iPageIndex, int iMainTabIndex, int iSubTabIndex, int64_t i64Unique);
    void SendFortuneLock(int iTabIndex, int iPageIndex, int iStepIndex, int iOptionIndex);
    void SendFortunePresetInfo();
    void SendFortunePresetApply(const List<int>& preset);

    // --- Training
    void SendTrainingInfo();
    void Training(int _i32Type, int _i32TID, int64_t _i64BuyCost = 0, int _i32BuyTime = 0); // a TrainingAction
    void Training_List();
    void Training_Detail(int _i32TID);
    void Training_Auction(int _i32TID);
    void Training_Setting(int _i32Type, int64_t _i64Value, int _i32TID); // a CentreSetting
    void Training_Setting_Intro(const std::string& _StringIntro);
    void AutoClient(int _Int32Type); // an OfflinePlay

    // --- The player's clones (GrowthRequests_Clones.cpp)
    void GetCloneSummonStatus(int i32Request, int i32Index); // a CloneCall
    void GetCloneInfo(bool opensWindow);                     // opensWindow: the answer opens the window of clones
    void GetCloneInventoryInfo(int i32Index); // asks what all clones have gathered; the index only goes to the log
    void GetCloneItems();                     // moves everything that the clones have gathered to the player
    void GetCloneName(int iCloneIndex, const std::string& strName);
    void GetCloneSetting(int i32Index, const CloneSetting& cloneSetting);
    void GetCloneAdd();

private:
    void CombineGems(int type, const List<int64_t>& uniques);
};
