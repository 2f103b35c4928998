// The defines: the client's tunables and feature switches, key and value as text. They are read before all other
// tables. Some keys become typed fields; the rest is looked up by key:
//
//     TextData_Define& define = TextDataHolder::GetTextData_Define();
//     if (define.Has("OFFLINE_MODE")) ...                 being there is what counts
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
    int _i32Exp = 0;              // that the clan gets
    int _i32GetItemCount = 0;     // things that the player gets
    int _i32GetDonationValue = 0; // by which the player's contribution grows
    int _i32Cost = 0, _i32Type = 0;
};

// The stats with which a training centre of one grade starts.
struct EachLevelBaseStat {
    int _i32Him = 0, _i32_Con = 0, _i32_Min = 0, _i32_Mastery = 0;
};

// Settings of the training centres.
class TranningDetailBit {
public:
    TranningDetailBit();

    // The server packs the stats of a centre into one number. So many bits of it each one takes.
    int _i32HimBit = 0, _i32ConBit = 0, _i32MinBit = 0, _i32MasteryBit = 0, _i32MugongBit = 0;

    // Where money may go: from the clan to a centre,
    bool _bAccept_BangPa_To_Tranning = false;
    // from there back to the clan,
    bool _bAccept_Tranning_To_BangPa_Money = false, _bAccept_Tranning_To_BangPa_Gold = false;
    // to the clan's master,
    bool _bAccept_Tranning_To_BangPaMaster_Money = false, _bAccept_Tranning_To_BangPaMaster_Gold = false;
    // and to all members.
    bool _bAccept_Traninng_bAccept_Tranning_To_ALLBangPaMembers_Money = false,
         _bAccept_Traninng_bAccept_Tranning_To_ALLBangPaMembers_Gold = false;

    // Whether the stats of a centre can be given out anew, and for how much.
    bool _bAccept_ResetStat = false;
    enum_CostType _CostType_Reset;
    int _i32_ResetCost = 500;

    List<EachLevelBaseStat> _List_EachLevelBaseStat_Money, _List_EachLevelBaseStat_Gold; // grade 1 first
};

class TextData_Define {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<std::string, std::string> m_dicTextData_Define; // the first row of a key counts

    bool Has(const std::string& key) const { return m_dicTextData_Define.Contains(key); }
    // Empty for a missing key.
    const std::string& Value(const std::string& key) const;
    // For keys that are missing or no number, what their reader does without them.
    template <typename T = int>
    T Number(const std::string& key, T otherwise = 0) const {
        return ParseNumberOr<T>(Value(key), otherwise);
    }

    // Plays one of the voices of an NPC function as its window opens or closes.
    void NpcFuntion_SoundPlay(int npcindex, bool IsOn);
    Dictionary<int, List<std::string>> Dic_Npc_Funtion_Open_Sound, Dic_Npc_Funtion_Close_Sound;

    Dictionary<int, bool> Dic_bUsedMap; // open regions by position
    bool _bActiveMultyDonation = false;
    int _i32BinogChangeCount = 0, _i32Bingo_Random_TicketID = 0, _i32Bingo_Choice_TicketID = 0;
    int _i32Party_Dungeon_TicketID = 0, _i32Party_Dungeon_ResultCount = 0; // the tickets, and how many one run can take
    // The price of each refresh of the request list: its currency and sum, at the same place of both lists. See
    // TextData_Request::GetRefleshCostType.
    List<enum_CostType> List_CostType_RequestCostType;
    List<int> List_CostType_RequestCostValue;
    Dictionary<int, _SMunpaDonation> m_dicMunpaDonation; // from 1
    TranningDetailBit _STranningDetailBit;
    // Centres go by these settings, else by older rules that the code has. The key "Tranning_ReNewAll" says the
    // opposite: 0 for these settings, 1 for the older rules, as without it.
    bool _bUseTranningReNewAll = false;
    bool _bUseItemProtect = false;
    // By the option chosen in the settings, in tiles.
    List<int> List_AutoPlay_AreaValue, List_AutoGetItem_AreaValue, List_MiniMap_ShowAreaValue, List_NPCSearch_AreaValue;
    int iAutoPlay0m_AutoGetItem_AreaValue = 0; // how far things are picked up by who hunts on the spot
    List<int> List_EventCost_Value;            // items that event shops take as money
    float _fStandbyDelta = -1;                 // seconds until a character stands at ease; 0 or less: at once
    int _i32InfTower_MaxEnterCount = 0;
    std::string _strCheckBox_Text;                        // of the tower's question
    Dictionary<int, bool> m_dicEvent_Equipment_Reinforce; // event equipment, and whether it can be enhanced now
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
