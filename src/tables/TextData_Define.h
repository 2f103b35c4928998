// The defines: settings and feature switches of the client, each with a key and a value. They are read before all other
// tables. Some have typed fields below, and the others are found by their key:
//
//     TextData_Define& define = TextDataHolder::GetTextData_Define();
//     if (define.Has("OFFLINE_MODE")) ...                 true if the key exists, whatever its value
//     if (define.Value("UseMiniMap_Scale") == "1") ...
//     int limit = define.Number("Particle_Limit", 500);
#pragma once

#include "engine/Containers.h"
#include "engine/Numbers.h"

class Cell;
enum class enum_CostType : int32_t;

// One kind of clan donation.
struct _SMunpaDonation {
    enum_CostType _costType{};
    int _i32Exp = 0;              // experience for the clan
    int _i32GetItemCount = 0;     // how many items the player gets
    int _i32GetDonationValue = 0; // how much the player's contribution grows
    int _i32Cost = 0, _i32Type = 0;
};

// The stats that a training centre has at the beginning of a grade.
struct EachLevelBaseStat {
    int _i32Him = 0, _i32_Con = 0, _i32_Min = 0, _i32_Mastery = 0;
};

// Settings of the training centres.
class TranningDetailBit {
public:
    TranningDetailBit();

    // How many bits each stat of a centre takes in SP_Training_Detail::UInt32Detail2.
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

    // Whether the owner can set a centre's stats back to spread the points anew, and what that costs.
    bool _bAccept_ResetStat = false;
    enum_CostType _CostType_Reset;
    int _i32_ResetCost = 500;

    List<EachLevelBaseStat> _List_EachLevelBaseStat_Money, _List_EachLevelBaseStat_Gold; // beginning with grade 1
};

class TextData_Define {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<std::string, std::string> m_dicTextData_Define; // if a key has several rows, the first one counts

    bool Has(const std::string& key) const { return m_dicTextData_Define.Contains(key); }
    // Empty for a missing key.
    const std::string& Value(const std::string& key) const;
    // The value as a number. `otherwise` is returned if the key is missing or its value isn't a number.
    template <typename T = int>
    T Number(const std::string& key, T otherwise = 0) const {
        return ParseNumberOr<T>(Value(key), otherwise);
    }

    // Plays a voice of an NPC when the window of his function opens (IsOn) or closes.
    void NpcFuntion_SoundPlay(int npcindex, bool IsOn);
    Dictionary<int, List<std::string>> Dic_Npc_Funtion_Open_Sound, Dic_Npc_Funtion_Close_Sound;

    Dictionary<int, bool> Dic_bUsedMap; // whether each region of the world map is open, by its place in the list
    bool _bActiveMultyDonation = false;
    int _i32BinogChangeCount = 0, _i32Bingo_Random_TicketID = 0, _i32Bingo_Choice_TicketID = 0;
    // The ticket, and how many can be used in one run.
    int _i32Party_Dungeon_TicketID = 0, _i32Party_Dungeon_ResultCount = 0;
    // What each refresh of the request list costs. An entry of the first list is the currency, and the same entry of
    // the second list is the price. See TextData_Request::GetRefleshCostType.
    List<enum_CostType> List_CostType_RequestCostType;
    List<int> List_CostType_RequestCostValue;
    Dictionary<int, _SMunpaDonation> m_dicMunpaDonation; // by the kind of donation, counted from 1
    TranningDetailBit _STranningDetailBit;
    // True: training centres use the settings above; false: older rules in the code. The key "Tranning_ReNewAll" means
    // the opposite: 0 stands for the settings; 1, or no such key, for the older rules.
    bool _bUseTranningReNewAll = false;
    bool _bUseItemProtect = false;
    // Distances in tiles, one for each option that the player can choose in the settings.
    List<int> List_AutoPlay_AreaValue, List_AutoGetItem_AreaValue, List_MiniMap_ShowAreaValue, List_NPCSearch_AreaValue;
    // From how far away items are picked up if the player hunts without walking.
    int iAutoPlay0m_AutoGetItem_AreaValue = 0;
    List<int> List_EventCost_Value; // items that serve as money in event shops
    float _fStandbyDelta = -1;      // seconds until a standing character relaxes; 0 or less: at once
    int _i32InfTower_MaxEnterCount = 0;
    std::string _strCheckBox_Text;                        // the text beside the check box in the tower's question
    Dictionary<int, bool> m_dicEvent_Equipment_Reinforce; // event equipment, by item; true: it can be enhanced now
    int _i32_BossArea_EnterCost = 0;
    enum_CostType _CostType_BossArea_EnterCostType{};
    List<int> _List_i32_BossArea_Tutorial_TalkIndex, _List_i32_WorldBangPa_Guide_TalkIndex;
    uint32_t _i32_Awake_Common_CoolTime = 60; // seconds
    int _i32WorldBangPa_ChargeItemID = 0;

private:
    void ReadFields(const std::string& key, const Cell& value);
    void ReadSounds(Dictionary<int, List<std::string>>& sounds, const std::string& key, const Cell& value,
                    const char* state);
    void ReadLists();
    void ReadTraining();
    void ReadRights(TranningDetailBit& training) const;
    int Setting(const char* key, int usual) const;
    const std::string& ValueOrGrades(const char* key, const char* stats);
    void ReadRest();
    const std::string* Find(const char* key) const { return m_dicTextData_Define.Find(key); }
};
