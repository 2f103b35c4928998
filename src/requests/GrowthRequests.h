// The player's requests about everything beside items that makes his character stronger.
#pragma once

#include "engine/Containers.h"
#include "protocol/Forward.h"

#include <functional>

struct CloneSetting;
enum class CHARACTER_STAT : int32_t;
enum class RewardType : int32_t;
enum class enum_AwakenType : int32_t;
enum class UICon_Gem_Color : int32_t;

class GrowthRequests {
public:
    // --- Base stats
    // total: what each of them has with the new points; iAllAddedStat: how many points are spent on all together.
    void SendCharStatUp(const std::function<int(CHARACTER_STAT)>& total, int iAllAddedStat);

    // --- Guardians and transforms
    void SinSu_Combine(const List<int>& sinSu_Info, int iType); // iType: a SpiritKind
    // Draws new lines with a stone (`unique`). iType: a NatureRoll; iLockBit: a bit for each line that stays.
    void SinSung_Enchant(int iType, int iSinsuIndex, uint64_t unique, int iLockBit);
    void Apply_SinSung_Buyeo(int confirm, int iType); // confirm: a RollAnswer; iType: a SpiritKind
    // The slots of the older screen. iType: a SpiritPlace; iSlotIndex: counted from 0, though the message counts
    // from 1.
    void SinSu_QuickSlot(int iType, int iSlotIndex, int iSinsuIndex);
    void SinSu_Summon(int iType, int iSinsuIndex = 0); // for a transform; iType: a SpiritCall
    void SuhoSelect(int Type, int i32SuhoIndex = 0);   // for a guardian; Type: a SpiritCall
    // The guardians beside the summoned one: two in main slots, then two others.
    void SuhoPlace(const List<int>& others);
    void SuhoScrap(const List<int>& i32ArrSuhoId, const List<int>& i32ArrSuhoId_Count); // takes so many of each apart
    void Transform_Engrave(int i32TransformIndex, uint64_t i32MaterialUnique);
    // Others then see this one instead. iType: an enum_AppearanceType; iSkinIndex: 0 ends it.
    void SendSkinEquip(int iType, int iSkinIndex);

    // --- Drawing results again, and rewards for failed combinations
    // What was drawn is named by a ConfirmType (_iType) and by its number, STRUCT_REDRAWINFO::iIndex.
    void SendRedraw(int _iActionType, int _iType, int _iRedrawUnique); // _iActionType: a RedrawAnswer
    void SendRedrawList(int _iType, int _iStartIndex = 0);             // asks for the results from that place on
    void SendSelectRedraw(int type, int unique, const List<int>& candidateList); // the player wants one of three
    // _i32RewardType: a RewardType. _i32RewardGrade: the full counter, as in CP_SYNTHESIS_FULLSTACK_REQUSET.
    void Request_Synthesis_FullStack_Reward(int _i32RewardType, int _i32RewardGrade);
    void Request_Synthesis_FullStack_Count(int _i32RewardType);
    void AskForFailures(RewardType kind); // the same, if failures of that kind are rewarded here

    // --- Gems
    void RequestGemList();
    void RequestGemEquip(bool isEquip, int pageidx, UICon_Gem_Color gemColor, int64_t gemUnique);
    void RequestGemCombine(const List<int64_t>& UniqueList);
    void RequestGemAutoCombine(const List<int64_t>& UniqueList);
    void RequestGemLock(bool isLock, int64_t gemUnique);
    // Not gems, but stones of the five elements: so many of each of these items.
    void FiveGem_Combine(const List<uint64_t>& targetUnique, const List<int>& targetCount);

    // --- Emblems
    void RequestEmblemList();
    void RequestEmblemSlotOpen(uint64_t itemUnique); // draws new slots for the item's emblem
    void RequestEmblemSlotInit(uint64_t itemUnique); // removes what is engraved in the slots
    // Engraves a slot (from 0) of the item with an emblem, which is used up.
    void RequestEmblemOptionGacha(int slotIdx, int emblemIdx, uint64_t itemUnique);
    void RequestEmblemCombine(const List<int64_t>& combineList);
    // Moves all emblems from the second item to the first.
    void SendEmblemSuccession(uint64_t uTagetUnique, uint64_t uMaterialUnique);

    // --- Stones
    void EightStoneCombine(const List<int>& _Info);
    // The same for the older window. stones: how many of each; offerings: their places in KnownItem::StoneOfferings.
    void OlderStoneCombine(const Dictionary<int, int>& stones, const std::set<int>& offerings);
    void EightStoneRegist(int iType, const List<int>& id); // CP_EightStone_Regist::Equip or Release
    // This board counts from now on: a StoneBoard. If the server refuses, the last one counts again, and `refused` is
    // called.
    void EightStoneSet(int board, const std::function<void()>& refused = {});
    void RegistZodiacStone(int place, int stone);         // place: from 0, or Zodiac::Crest; stone 0 empties it
    void AllAutoEquipZodiacStone(const List<int>& index); // the stone of each place
    void SynthesisZodiac(const List<int>& array);         // combines stones
    void SendZodiacSlotIndex(int index);                  // raises the level of a place, counted from 0

    // --- Tablets
    // Puts a tablet on, locks it and the like. iType: an ENUM_MAPAE_REQUEST_TYPE; unique: the kind of tablet; slotIdx:
    // its place, counted from 0.
    void RegistMapae(int iType, int unique, int slotIdx);
    void ScrapAllMapae(const List<int>& mapaeList);
    void MapaeGrowUp(int type, int mapaeIdx, int stationIdx); // type: a TabletGrowth
    // Makes a better tablet of it, for which the others are used up.
    void MapaeEvolution(int mapaeIdx, const List<int>& materialMapaeIdx, int stationIdx);
    void SendMapaeSlotEnchant(uint32_t index); // raises a place behind the main ones, counted from 0

    // --- Soul fires
    // Type: a SoulFireTry. The fire, and its step or slot, are counted from 1.
    void SendSoulFireEnchant(int Type, int GroupIndex, int Stap);
    void SendSoulFireOnOff(bool on);
    void SendSoulFireDetail(int Detail); // a bit for each fire that burns

    // --- Relics and meridians
    void RestoreRelic(int relicIdx, int iMaterialIndex, int iType); // relicIdx: a part of a relic; iType: a RelicTry
    void SendRelicHunnap(const List<int>& materialIndexes, const List<int>& materialCounts); // offers tributes
    void SendGyeongMaekList();
    // iType: a MeridianAction. The other two are the tabs of the window in which the meridian is.
    void SendGyeongMaekOpen(int iType, int iGroup, int iSubGroup);

    // --- Awakenings, and changing the class. These, fortunes and training are in GrowthRequests_Training.cpp
    void TryAwake(int i32AwakePageNum, int item); // opens the next node of the page; item: what the player pays with
    void Awakening(int i32JobNum);                // the character awakens for a while, as this class
    void SendAwakenTry(enum_AwakenType type, int spirit); // awakens a guardian or transform
    void SendMeditationTry(int iTab);                     // tabs are counted from 0
    void SendJobChange(const CP_CHANGE_JOB& packet);

    // --- Fortunes. Everything is counted from 0
    // iRequestType: a FortuneAction; iSubTabIndex: the step; i64Unique: the stone that is used up.
    void SendFortune(int iRequestType, int iPageIndex, int iMainTabIndex, int iSubTabIndex, int64_t i64Unique);
    void SendFortuneLock(int iPageIndex, int iTabIndex, int iStepIndex, int iOptionIndex);
    void SendFortunePresetInfo();
    void SendFortunePresetApply(const List<int>& preset);

    // --- Training centres. _i32TID: the centre
    // _i32Type: a TrainingAction; _i64BuyCost: the amount of a bid; _i32BuyTime: for how many hours the player pays.
    void Training(int _i32Type, int _i32TID, int64_t _i64BuyCost = 0, int _i32BuyTime = 0);
    void Training_List();
    void Training_Detail(int _i32TID);
    void Training_Auction(int _i32TID);
    void Training_Setting(int _i32Type, int64_t _i64Value, int _i32TID); // _i32Type: a CentreSetting
    void Training_Setting_Intro(const std::string& _StringIntro);

    // --- Hunting while the player is away
    void AutoClient(int _Int32Type); // an OfflinePlay
    void GoOffline();                // begins it: the server then tells the client to close

    // --- The player's clones, counted from 0 (GrowthRequests_Clones.cpp). Most of these change something, though all
    // are named "Get"
    void GetCloneInfo(bool opensWindow); // asks for all clones; opensWindow: the answer opens their window
    void GetCloneInventoryInfo();        // asks what all clones have gathered
    void GetCloneItems();                // moves everything that they have gathered to the player
    void GetCloneSummonStatus(int i32Request, int i32Index);        // calls a clone, or calls it back: a CloneCall
    void GetCloneName(int iCloneIndex, const std::string& strName); // gives the clone this name
    void GetCloneSetting(int i32Index, const CloneSetting& cloneSetting); // changes what the clone does
    void GetCloneAdd();                                                   // buys another clone

private:
    void CombineGems(int type, const List<int64_t>& uniques);
    void RequestEmblemSlotOpen(int type, uint64_t itemUnique); // type: an EmblemSlot
};
