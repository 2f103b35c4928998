// What the character has gained in its growth systems and collection books.
#pragma once

#include "engine/Containers.h"

struct ChronicleBookData;
struct EightStoneData;
struct FortuneInfo;
struct GemData;
struct GyeongMaekData;
struct MapaeData;
struct RelicData;
struct RelicPartsData;
struct RelicTributeData;
struct SeasonInfo;
struct SinSuData;
struct SinsungSaveData;
struct str_AwakeRemainTime;
struct stSeasonMonsterCollection;
struct stStationInfo_Client;
struct TransformData;
struct Zodiac_HoldInfo;
enum class SinsuType : int32_t;

struct GrowthState {
    // --- Eight stones
    Dictionary<int, std::shared_ptr<EightStoneData>> dicEightStone_HoldData;
    List<int> listEightStone_RegistData; // eight stones set in the slots, in slot order
    int eightStone_SetType = 0;

    // --- Tablets and stations
    Dictionary<int, std::shared_ptr<MapaeData>> dicMapae_HoldData; // owned tablets by tablet id
    List<int> listMapae_RegistData;                                // tablets set in the slots, in slot order
    List<int> listMapae_SubSlotData;
    int imapae_Skin = 0;                          // tablet appearance in use
    Dictionary<int, int> dicMapae_CollectionData; // tablet collection progress by collection id
    Dictionary<int, stStationInfo_Client> dicStation_Data;

    // --- Guardians (divine beasts)
    Dictionary<int, std::shared_ptr<SinSuData>> dicSinSu_HoldData; // owned guardians (divine beasts) by id
    // Sockets opened per guardian type, one boolean per socket.
    Dictionary<SinsuType, List<bool>> dicSinSu_SoketHoldData;
    List<int> listSinSu_SoketLevel; // at which each opens, the main ones first; 0 for an open one
    List<int> listSinSu_Soket;      // who stands in them beside the summoned one, which has the first
    List<int> listSinSu_QuickSlot;
    List<int> listSinSu_SuJibAttain;                   // guardian collection entries reached
    int _iSinsu_SkinIndex = 0;                         // guardian appearance in use
    std::shared_ptr<SinsungSaveData> _SinsungSaveData; // kept state of the guardian growth
    bool _SuhoLock = false, _TransformLock = false;    // a guardian or a transform is being called by itself

    // --- Transforms
    // Owned transforms by id.
    Dictionary<int, std::shared_ptr<TransformData>> dicTransform_HoldData;
    List<int> listTransform_SuJibAttain; // transform collection entries reached
    int _iTransform_SkinIndex = 0;       // transform appearance in use

    // --- Relics
    // Relic offerings by id.
    Dictionary<int, std::shared_ptr<RelicTributeData>> dicRelicTribute_HoldData;
    Dictionary<int, std::shared_ptr<RelicData>> dicRelic_HoldData; // owned relics by id
    Dictionary<int, std::shared_ptr<RelicPartsData>> dicRelicParts_HoldData;
    // Climax value per relic part id.
    Dictionary<int, int> dicRelicParts_ClimaxData;
    Dictionary<int, List<int>> dic_Relics; // relics by relic id: the list of the steps of its parts, unpacked

    // --- Zodiac stones
    // Owned zodiac stones by id.
    Dictionary<int, std::shared_ptr<Zodiac_HoldInfo>> Dic_Zodiac_HoldData;
    List<int> Zodiac_SlotData;
    List<int> List_Zodiac_RegistData;
    int64_t zodiac_StoneCost = 0;

    // --- Gems and emblems
    Dictionary<int64_t, std::shared_ptr<GemData>> dic_gemData;
    // Equipped gems: one array per page, one gem unique per slot, 0 for an empty slot.
    List<List<int64_t>> GemPageUniques;
    std::set<int64_t> GemBadgeSet;       // gem uniques that still show a new-item badge
    Dictionary<int, int> Dic_EmblemData; // owned emblems: emblem id to count

    // --- Meridians and meditation
    Dictionary<int, std::shared_ptr<GyeongMaekData>> dic_GyeongMaek; // meridian state by meridian id
    int _iMeditationPoint = 0;
    Dictionary<int, int> Dic_MeditationStep;

    // --- Awakening
    Dictionary<int, int> Dic_AwakeningData;
    Dictionary<int, str_AwakeRemainTime> Dic_Awakening_RemainTime;
    int _iAwakenPoint = 0;
    Dictionary<int, float> Dic_AwakenSkillCoolTime;

    // --- Failed syntheses count towards a certain success. By RewardType: one number for each grade
    Dictionary<int, List<int>> _Dic_FailCount, _Dic_TradeCount;

    // --- Fortune
    Dictionary<int, Dictionary<int, List<std::shared_ptr<FortuneInfo>>>> Dic_FortuneInfo;
    bool _bFortuneConfirm = false;
    List<int> List_FortunePreset, List_FortunePreset_Number;

    // --- Collection books
    Dictionary<int, bool> monsterDogamGroupInfo;
    std::shared_ptr<SeasonInfo> _curSeason;
    List<stSeasonMonsterCollection> _seasonMonsterCollections;
    Dictionary<int, bool> cookRecipeList;
    List<int> listDogamAttain;            // item book entries reached
    List<int> listSuJibAttain;            // collection entries reached
    List<int> listSuJibAttain_Item;       // item collection entries reached
    List<int> listSuJibRegisterable_Item; // item collection entries that can be registered
    // Record book entries by record id.
    Dictionary<uint32_t, std::shared_ptr<ChronicleBookData>> dic_RegistRecordList;
    uint32_t lastSelectedPieceIndex = 0;
    List<uint32_t> list_lastSelectedOption; // options of the last record piece chosen
};
