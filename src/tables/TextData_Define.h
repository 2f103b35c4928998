// The defines: settings and feature switches of the client, each with a key and a value. They are read before all other
// tables. Some have typed fields below, and the others are found by their key:
//
//     TextData_Define& define = TextDataHolder::GetTextData_Define();
//     if (define.Has("OFFLINE_MODE")) ...                 true if the key exists, whatever its value
//     if (define.Value("UseMiniMap_Scale") == "1") ...
//     int limit = define.Number("Particle_Limit", 500);
//
// There are several kinds of switches: some are on when their key exists, most by the value 1, and parts of the main
// screen are shown only by the value 0. Has, Value and Number want the whole key. The typed fields that ReadFields
// fills also take a longer key that contains theirs, except for MapIndex_Open.
#pragma once

#include "engine/Containers.h"
#include "engine/Numbers.h"

class Cell;
enum class enum_CostType : int32_t;

// One kind of clan donation.
struct _SMunpaDonation {
    enum_CostType _costType{};    // what the player gives: gold or coins
    int _i32Exp = 0;              // experience for the clan
    int _i32GetItemCount = 0;     // how many items the player gets
    int _i32GetDonationValue = 0; // how much the player's contribution grows
    int _i32Cost = 0;             // how much the player gives
    int _i32Type = 0;             // the kind, counted from 1
};

// The stats that a training centre has at the beginning of a grade.
struct EachLevelBaseStat {
    int _i32Him = 0, _i32_Con = 0, _i32_Min = 0, _i32_Mastery = 0; // power, constitution, agility, technique
};

// Settings of the training centres.
class TranningDetailBit {
public:
    TranningDetailBit();

    // How many bits each stat of a centre takes in SP_Training_Detail::UInt32Detail2. The names are as above; the last
    // one isn't used.
    int _i32HimBit = 0, _i32ConBit = 0, _i32MinBit = 0, _i32MasteryBit = 0, _i32MugongBit = 0;

    // Whether money may be moved from the clan to a centre.
    bool _bAccept_BangPa_To_Tranning = false;
    // Whether coins and gold may be moved from a centre to the clan.
    bool _bAccept_Tranning_To_BangPa_Money = false, _bAccept_Tranning_To_BangPa_Gold = false;
    // Whether they may be moved from a centre to the clan's master.
    bool _bAccept_Tranning_To_BangPaMaster_Money = false, _bAccept_Tranning_To_BangPaMaster_Gold = false;
    // Whether they may be moved from a centre to all members.
    bool _bAccept_Traninng_bAccept_Tranning_To_ALLBangPaMembers_Money = false,
         _bAccept_Traninng_bAccept_Tranning_To_ALLBangPaMembers_Gold = false;

    // Whether the owner can set a centre's stats back to spread the points anew, whose button is there either way, and
    // what that costs.
    bool _bAccept_ResetStat = false;
    enum_CostType _CostType_Reset;
    int _i32_ResetCost = 500;

    List<EachLevelBaseStat> _List_EachLevelBaseStat_Money, _List_EachLevelBaseStat_Gold; // beginning with grade 1
};

class TextData_Define {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<std::string, std::string> m_dicTextData_Define; // of several rows of a key the first, as on the server

    bool Has(const std::string& key) const { return m_dicTextData_Define.Contains(key); }
    // Empty for a missing key.
    const std::string& Value(const std::string& key) const;
    // The value as a number. `otherwise` is returned if the key is missing or its value isn't a number.
    template <typename T = int>
    T Number(const std::string& key, T otherwise = 0) const {
        return ParseNumberOr<T>(Value(key), otherwise);
    }

    // Whether equipment can be enhanced beyond Limits::LowSteps.
    bool HasHighSteps() const { return Has("UpgradeLimit"); }
    // Whether an effect shows how far guardians and transforms are awakened.
    bool HasAwakeningEffects() const { return Has("AwakenStepEffect"); }
    // Whether there are sieges. As long as a server has none, a message tells when the first one will be.
    bool HasSieges() const { return Value("CastleOnOff") != "0"; }
    // Parts of the main screen can be hidden by a key of their own. Its value 0 means that the part is shown.
    bool ShowsPart(const std::string& key) const { return Value(key) == "0"; }

    // --- Typed fields. The comment behind each names the define that fills it

    // Distances in tiles, one for each option that the player can choose in the settings.
    List<int> List_AutoPlay_AreaValue;         // AutoPlay_AreaValue: how far automatic hunting goes
    List<int> List_AutoGetItem_AreaValue;      // AutoGetItem_AreaValue: from how far away items are picked up
    int iAutoPlay0m_AutoGetItem_AreaValue = 0; // AutoPlay0m_AutoGetItem_AreaValue: the same if he hunts without walking
    List<int> List_MiniMap_ShowAreaValue;      // MiniMap_ShowTileScale: how far the minimap reaches
    List<int> List_NPCSearch_AreaValue;        // NPCSearch_AreaValue: how far people are searched for; 0: everywhere

    // Places that are entered.
    Dictionary<int, bool> Dic_bUsedMap;    // MapIndex_Open: whether each region of the world map is open, by its place
    int _i32InfTower_MaxEnterCount = 0;    // Int_Tower_MaxCount: how often a player can enter the tower in a day
    std::string _strCheckBox_Text;         // InfinityTower_CheckBox: the text beside the box in the tower's question
    int _i32Party_Dungeon_TicketID = 0;    // PartyDungeon_TicketID: the item that serves as a ticket
    int _i32Party_Dungeon_ResultCount = 0; // PartyDungeon_Ticket_ResultCount: how many tickets can be used in one run
    int _i32_BossArea_EnterCost = 0;       // BossArea_EnterCost: the price of entering an area of field bosses
    enum_CostType _CostType_BossArea_EnterCostType{}; // BossArea_EnterCostType: its currency
    // BossArea_Tutorial_TalkIndexList and WorldBangPa_Guide_TalkIndexList: lines of TextData_NPCTalkInfo that explain
    // the field bosses and the war of all servers' clans.
    List<int> _List_i32_BossArea_Tutorial_TalkIndex, _List_i32_WorldBangPa_Guide_TalkIndex;
    int _i32WorldBangPa_ChargeItemID = 0; // WorldBangPa_ChargeItem_ID: the item that buys more time in that war

    // Clans and their training centres.
    Dictionary<int, _SMunpaDonation> m_dicMunpaDonation; // MunpaDonation: by the kind of donation, counted from 1
    bool _bActiveMultyDonation = false;                  // MultyDonation: a player can make several at once
    TranningDetailBit _STranningDetailBit;               // Tranning_AddStat_Bit, and all that begin with Traninng_
    // Whether the centres follow the settings above, or else older rules in the code. The key Tranning_ReNewAll turns
    // them on with 0, and off with 1; without it they are off.
    bool _bUseTranningReNewAll = false;

    // Request_RefleshCostValue: what each refresh of the request list costs. An entry of the first list is the
    // currency, and the same entry of the second list is the price. See TextData_Request::GetRefleshCostType.
    List<enum_CostType> List_CostType_RequestCostType;
    List<int> List_CostType_RequestCostValue;

    // Events.
    List<int> List_EventCost_Value; // EventCost: items that serve as money in event shops
    int _i32BinogChangeCount = 0;   // BingoChangeCount: how many bingos it takes to begin with a new board
    // BingoRandomID and BingoChoiceID: the items that open a random cell of the board, and a chosen one.
    int _i32Bingo_Random_TicketID = 0, _i32Bingo_Choice_TicketID = 0;
    Dictionary<int, bool> m_dicEvent_Equipment_Reinforce; // Event_Equipment_Reinforce: by item; true: can be enhanced

    // Characters and their equipment.
    float _fStandbyDelta = -1; // StandbyDelta: seconds until a standing character relaxes; 0 or less: at once
    uint32_t _i32_Awake_Common_CoolTime = 60; // Awake_Common_CoolTime: seconds between two awakenings
    bool _bUseItemProtect = false;            // UseItemProtect: charms can protect an item that is enhanced

    // Npc_Funtion_ON_ and Npc_Funtion_OFF_ with the number of an NPC: his voices when his window opens and closes.
    Dictionary<int, List<std::string>> Dic_Npc_Funtion_Open_Sound, Dic_Npc_Funtion_Close_Sound;
    void NpcFuntion_SoundPlay(int npcindex, bool IsOn); // plays one of them; IsOn: the window opens

private:
    void ReadFields(const std::string& key, const Cell& value);
    void ReadSounds(Dictionary<int, List<std::string>>& sounds, const std::string& key, const Cell& value,
                    const char* state);
    void ReadLists();
    void ReadTraining();
    void ReadRights(TranningDetailBit& training) const;
    int Setting(const char* key, int usual) const;
    const std::string& EnsureGrades(const char* key, const char* stats);
    void ReadPricesAndTimes();
    const std::string* Find(const char* key) const { return m_dicTextData_Define.Find(key); }
};
