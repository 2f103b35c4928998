// What the character has gained in its growth systems and collection books. What is held goes by its number in the
// tables.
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
    List<int> listEightStone_RegistData; // in their places: eight on the black board, then eight on the white one
    int eightStone_SetType = 0;          // the board that works: 0 the black one, 1 the white one

    // --- Tablets and stations
    Dictionary<int, std::shared_ptr<MapaeData>> dicMapae_HoldData;
    List<int> listMapae_RegistData;               // in their places, 0 an empty one; the first shows on the mount
    List<int> listMapae_SubSlotData;              // how far the smaller places are enhanced
    int imapae_Skin = 0;                          // the tablet whose look the mount has; 0 the first one's
    Dictionary<int, int> dicMapae_CollectionData; // how often the player has got each
    Dictionary<int, stStationInfo_Client> dicStation_Data;

    // --- Guardians (divine beasts)
    Dictionary<int, std::shared_ptr<SinSuData>> dicSinSu_HoldData;
    Dictionary<SinsuType, List<bool>> dicSinSu_SoketHoldData; // of each kind of place, which are open
    List<int> listSinSu_SoketLevel; // at which each opens, the main ones first; 0 for an open one
    List<int> listSinSu_Soket;      // who stands in them beside the summoned one, which has the first
    List<int> listSinSu_QuickSlot;
    List<int> listSinSu_SuJibAttain;                   // their collections that are complete
    int _iSinsu_SkinIndex = 0;                         // whose look they have; 0 each its own
    std::shared_ptr<SinsungSaveData> _SinsungSaveData; // an engraving that the player hasn't decided about yet
    bool _SuhoLock = false, _TransformLock = false;    // a guardian or a transform is being called by itself

    // --- Transforms
    Dictionary<int, std::shared_ptr<TransformData>> dicTransform_HoldData;
    List<int> listTransform_SuJibAttain;
    int _iTransform_SkinIndex = 0;

    // --- Relics
    Dictionary<int, std::shared_ptr<RelicTributeData>> dicRelicTribute_HoldData; // what can be offered
    Dictionary<int, std::shared_ptr<RelicData>> dicRelic_HoldData;
    Dictionary<int, std::shared_ptr<RelicPartsData>> dicRelicParts_HoldData;
    Dictionary<int, int> dicRelicParts_ClimaxData; // by part; 0 none yet
    Dictionary<int, List<int>> dic_Relics;         // by relic: the option of each part, 0 for one that isn't restored

    // --- Zodiac stones
    Dictionary<int, std::shared_ptr<Zodiac_HoldInfo>> Dic_Zodiac_HoldData;
    List<int> Zodiac_SlotData;        // how far the places are enhanced
    List<int> List_Zodiac_RegistData; // in the twelve places, then the protection stone
    int64_t zodiac_StoneCost = 0;     // tokens for them

    // --- Gems and emblems
    Dictionary<int64_t, std::shared_ptr<GemData>> dic_gemData; // by the unique that each has
    List<List<int64_t>> GemPageUniques;                        // by page: who lies in each place; 0 for an empty one
    std::set<int64_t> GemBadgeSet;                             // those that the player hasn't looked at yet
    Dictionary<int, int> Dic_EmblemData;                       // how many of each

    // --- Meridians and meditation
    Dictionary<int, std::shared_ptr<GyeongMaekData>> dic_GyeongMaek;
    int _iMeditationPoint = 0;
    Dictionary<int, int> Dic_MeditationStep; // by tab

    // --- Awakening
    Dictionary<int, int> Dic_AwakeningData;                        // by node: 1 for an open one
    Dictionary<int, str_AwakeRemainTime> Dic_Awakening_RemainTime; // by class
    uint32_t fRealTimeStamp_AwakeCool = 0; // when the cool-down that they share ends, in server time
    int _iAwakenPoint = 0;
    Dictionary<int, float> Dic_AwakenSkillCoolTime; // by skill: when it is ready again, in real time

    // --- Failed syntheses count towards a certain success. By RewardType: one number for each grade
    Dictionary<int, List<int>> _Dic_FailCount, _Dic_TradeCount;

    // --- Fortune
    Dictionary<int, Dictionary<int, List<std::shared_ptr<FortuneInfo>>>> Dic_FortuneInfo; // by tab and step
    bool _bFortuneConfirm = false;                                                        // one of its steps is fixed
    List<int> List_FortunePreset;        // the pages that the player has
    List<int> List_FortunePreset_Number; // the one that each tab uses

    // --- Collection books
    Dictionary<int, bool> monsterDogamGroupInfo; // groups of monsters: whether their reward was taken
    std::shared_ptr<SeasonInfo> _curSeason;
    List<stSeasonMonsterCollection> _seasonMonsterCollections;
    Dictionary<int, bool> cookRecipeList;
    List<int> listSuJibAttain;            // collections that are complete
    List<int> listSuJibAttain_Item;       // their places that are filled
    List<int> listSuJibRegisterable_Item; // their places that something of the bag could fill
    Dictionary<uint32_t, std::shared_ptr<ChronicleBookData>> dic_RegistRecordList;
    uint32_t lastSelectedPieceIndex = 0;    // of a record book: the piece whose new option waits for the choice
    List<uint32_t> list_lastSelectedOption; // among these
};
