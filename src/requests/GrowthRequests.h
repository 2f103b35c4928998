// What the player asks to become stronger.
#pragma once

#include "engine/Containers.h"
#include "protocol/Forward.h"

struct CloneSetting;
enum class UICon_Gem_Color : int32_t;

class GrowthRequests {
public:
    // --- Divine beasts and transforms
    void SinSu_Combine(const List<int>& sinSu_Info, int iType);
    void SinSung_Enchant(int iType, int iSinsuIndex, uint64_t unique, int iLockBit);
    void Apply_SinSung_Buyeo(int confirm, int iType);
    void SinSu_QuickSlot(int iType, int iSlotIndex, int iSinsuIndex);
    void SinSu_Summon(int iType, int iSinsuIndex = 0);
    void SuhoSelect(int Type, int i32SuhoIndex = 0);
    void SuhoPlace(const List<int>& others); // beside the summoned one: two in main slots, then two more
    void SuhoScrap(const List<int>& i32ArrSuhoId, const List<int>& i32ArrSuhoId_Count);
    void Transform_Engrave(int i32TransformIndex, uint64_t i32MaterialUnique);
    void SendSkinEquip(int iType, int iSkinIndex);

    // --- Draws that can be repeated, and stacks of failed syntheses
    void SendRedraw(int _iActionType, int _iType, int _iRedrawUnique);
    void SendRedrawList(int _iType, int _iStartIndex = 0);
    void SendSelectRedraw(int type, int unique, const List<int>& candidateList);
    void Request_Synthesis_FullStack_Reward(int _i32RewardType, int _i32RewardGrade);
    void Request_Synthesis_FullStack_Count(int _i32RewardType);

    // --- Gems
    void RequestGemList();
    void RequestGemEquip(bool isEquip, int pageidx, UICon_Gem_Color gemColor, int64_t gemUnique);
    void RequestGemCombine(const List<int64_t>& UniqueList);
    void RequestGemAutoCombine(const List<int64_t>& UniqueList);
    void RequestGemLock(bool isLock, int64_t gemUnique);
    void FiveGem_Combine(const List<uint64_t>& targetUnique, const List<int>& targetCount);

    // --- Emblems
    void RequestEmblemList();
    void RequestEmblemSlotOpen(int type, uint64_t itemUnique);
    void RequestEmblemSlotOpen(uint64_t itemUnique);
    void RequestEmblemSlotInit(uint64_t itemUnique);
    void RequestEmblemOptionGacha(int slotIdx, int emblemIdx, uint64_t itemUnique);
    void RequestEmblemCombine(const List<int64_t>& combineList);
    void SendEmblemSuccession(uint64_t uTagetUnique, uint64_t uMaterialUnique);

    // --- Stones
    void EightStoneCombine(const List<int>& _Info);
    void EightStoneRegist(int iType, const List<int>& id);
    void EightStoneSet(int iType);
    void RegistZodiacStone(int type, int index);
    void AllAutoEquipZodiacStone(const List<int>& index);
    void SynthesisZodiac(const List<int>& array);
    void SendZodiacSlotIndex(int index);

    // --- Tablets
    void RegistMapae(int iType, int unique, int slotIdx);
    void ScrapAllMapae(const List<int>& mapaeList, int count);
    void MapaeGrowUp(int type, int mapaeIdx, int stationIdx);
    void MapaeEvolution(int mapaeIdx, const List<int>& materialMapaeIdx, int stationIdx);
    void SendMapaeSlotEnchant(uint32_t index);

    // --- Soul fires
    void SendSoulFireEnchant(int Type, int GroupIndex, int Stap); // a SoulFireTry
    void SendSoulFireOnOff(bool on);
    void SendSoulFireDetail(int Detail); // the fires that burn, as bits

    // --- Relics and meridians
    void RestoreRelic(int relicIdx, int iMaterialIndex, int iType);
    void SendRelicHunnap(const List<int>& materialIndexes, const List<int>& materialCounts);
    void SendGyeongMaekList();
    void SendGyeongMaekOpen(int iType, int iGroup, int iSubGroup);

    // --- Awakenings, and the class
    void TryAwake(int i32AwakePageNum, int item); // item: what is paid with
    void Awakening(int i32JobNum);
    void SendAwakenTry(int iType, int iIndex);
    void SendMeditationTry(int iTab);
    void SendJobChange(const CP_CHANGE_JOB& packet);

    // --- Fortunes
    void SendFortune(int iRequestType, int iPageIndex, int iMainTabIndex, int iSubTabIndex, int64_t i64Unique);
    void SendFortuneLock(int iTabIndex, int iPageIndex, int iStepIndex, int iOptionIndex);
    void SendFortunePresetInfo();
    void SendFortunePresetApply(const List<int>& preset);

    // --- Training
    void SendTrainingInfo();
    void Training(int _i32Type, int _i32TID, int64_t _i64BuyCost = 0, int _i32BuyTime = 0);
    void Training_List();
    void Training_Detail(int _i32TID);
    void Training_Auction(int _i32TID);
    void Training_Setting(int _i32Type, int64_t _i64Value, int _i32TID);
    void Training_Setting_Intro(const std::string& _StringIntro);
    void AutoClient(int _Int32Type);

    // --- The own clones (GrowthRequests_Clones.cpp)
    void GetCloneSummonStatus(int i32Request, int i32Index); // a CloneCall
    void GetCloneInfo(int iType);                            // 1 opens the window with the answer
    void GetCloneInventoryInfo(int i32Index);
    void GetCloneItems(); // takes over all that the clones have gathered
    void GetCloneName(int iCloneIndex, const std::string& strName);
    void GetCloneSetting(int i32Index, const CloneSetting& cloneSetting);
    void GetCloneAdd();

private:
    void CombineGems(int type, const List<int64_t>& uniques);
};
