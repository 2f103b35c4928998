// What the character has gained in the growth systems and in the collection books. Dictionaries ...HoldData hold what
// the player owns, by its number in the table. Pieces that he has put on a page to be joined don't count there any more
// (SynthesisPages); for the server they still do.
#pragma once

#include "engine/Containers.h"
#include "game/records/MonsterProgress.h"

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
    // The placed stones: eight on the black board, then eight on the white one; 0 is an empty place.
    static constexpr int PlacesForStones = 16;
    List<int> listEightStone_RegistData = List<int>::Sized(PlacesForStones);
    int eightStone_SetType = 0; // the board that counts: a StoneBoard

    // --- Tablets and stations
    Dictionary<int, std::shared_ptr<MapaeData>> dicMapae_HoldData;
    List<int> listMapae_RegistData;  // the tablets in use; 0 is an empty place. The first one shows on the mount
    List<int> listMapae_SubSlotData; // the enhancement steps of the smaller places
    int imapae_Skin = 0;             // the tablet that gives the mount its look; 0: the first one in use
    Dictionary<int, int> dicMapae_CollectionData; // how often the player has got each tablet
    Dictionary<int, stStationInfo_Client> dicStation_Data;

    // --- Guardians (divine beasts)
    Dictionary<int, std::shared_ptr<SinSuData>> dicSinSu_HoldData;
    Dictionary<SinsuType, List<bool>> dicSinSu_SoketHoldData; // for each kind of place: which places are open
    List<int> listSinSu_SoketLevel; // the player level at which each place opens, main places first; 0: open
    // Guardians in the places after the first one, which is for the summoned guardian; 0: an empty place.
    List<int> listSinSu_Soket = List<int>::Sized(4);
    List<int> listSinSu_QuickSlot;
    List<int> listSinSu_SuJibAttain; // completed collections of guardians
    int _iSinsu_SkinIndex = 0;       // the guardian whose look all guardians have; 0: each has its own
    std::shared_ptr<SinsungSaveData> _SinsungSaveData; // a new engraving that the player hasn't accepted or refused yet
    bool _SuhoLock = false, _TransformLock = false; // an automatic call of a guardian or a transformation is under way

    // --- Transforms
    Dictionary<int, std::shared_ptr<TransformData>> dicTransform_HoldData;
    List<int> listTransform_SuJibAttain;
    int _iTransform_SkinIndex = 0;

    // --- Relics
    Dictionary<int, std::shared_ptr<RelicTributeData>> dicRelicTribute_HoldData; // offerings that the player owns
    Dictionary<int, int> askedTributes; // how many of each he has last asked to offer, until the server has answered
    Dictionary<int, std::shared_ptr<RelicData>> dicRelic_HoldData;           // those with a restored part
    Dictionary<int, std::shared_ptr<RelicPartsData>> dicRelicParts_HoldData; // the restored parts
    Dictionary<int, int> dicRelicParts_ClimaxData; // the climax option of each part; 0: none yet
    Dictionary<int, List<int>> dic_Relics;         // for each relic: the options of its parts; 0: not restored

    // --- Zodiac stones
    Dictionary<int, std::shared_ptr<Zodiac_HoldInfo>> Dic_Zodiac_HoldData;
    List<int> Zodiac_SlotData;        // the enhancement steps of the places
    List<int> List_Zodiac_RegistData; // the stones in the twelve places, then the protection stone
    int64_t zodiac_StoneCost = 0;     // tokens that zodiac stones cost

    // --- Gems and emblems
    Dictionary<int64_t, std::shared_ptr<GemData>> dic_gemData; // by the gem's unique id
    List<List<int64_t>> GemPageUniques;                        // for each page: the gems in its places; 0: empty
    std::set<int64_t> GemBadgeSet;                             // gems that the player hasn't looked at yet
    Dictionary<int, int> Dic_EmblemData;                       // how many emblems of each kind the player owns

    // --- Meridians and meditation
    Dictionary<int, std::shared_ptr<GyeongMaekData>> dic_GyeongMaek;
    int _iMeditationPoint = 0;
    Dictionary<int, int> Dic_MeditationStep; // the step of each tab

    // --- Awakening
    Dictionary<int, int> Dic_AwakeningData;                        // for each node: 1 if it's open
    Dictionary<int, str_AwakeRemainTime> Dic_Awakening_RemainTime; // for each awakening, from 1
    uint32_t fRealTimeStamp_AwakeCool = 0;                         // server time when the common cool-down ends
    int _iAwakenPoint = 0;
    Dictionary<int, float> Dic_AwakenSkillCoolTime; // for each skill: the real time when its cool-down ends

    // --- Failed syntheses lead to a certain success. By RewardType: a count for each grade
    Dictionary<int, List<int>> _Dic_FailCount, _Dic_TradeCount;

    // --- Fortune
    Dictionary<int, Dictionary<int, List<std::shared_ptr<FortuneInfo>>>> Dic_FortuneInfo; // by tab, then by step
    bool _bFortuneConfirm = false;       // the player has fixed at least one fortune
    List<int> List_FortunePreset;        // the fortune pages that the player owns
    List<int> List_FortunePreset_Number; // the page that each tab uses

    // --- Collection books
    Dictionary<int, MonsterProgress> monsterProgress; // the monster book, by its rows
    Dictionary<int, bool> monsterDogamGroupInfo;      // for each group of monsters: whether its reward was taken
    std::shared_ptr<SeasonInfo> _curSeason;
    List<stSeasonMonsterCollection> _seasonMonsterCollections; // by the number of the group
    // Groups of the season with a new grade. They leave the first list when the book has shown it, and the second one
    // when the player has looked at them.
    List<int> _rankupGroups, _badgeGroups;
    Dictionary<int, bool> cookRecipeList; // by the number of the recipe: whether the player knows it
    List<int> listSuJibAttain;            // completed collections
    List<int> listSuJibAttain_Item;       // places of collections that are filled
    List<int> listSuJibRegisterable_Item; // places of collections that could be filled from the inventory
    Dictionary<uint32_t, std::shared_ptr<ChronicleBookData>> dic_RegistRecordList;
    // The piece of a record book for which the player still has to choose an option.
    uint32_t lastSelectedPieceIndex = 0;
    List<uint32_t> list_lastSelectedOption; // the options to choose from
};
