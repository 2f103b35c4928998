// The player's settings for auto-hunting: which targets it looks for, and which loot it dismantles.
#pragma once

#include "engine/Containers.h"
#include "engine/Handlers.h"
#include "game/Settings.h"

struct ReserchData {
    void LoadFromSettings();

    // What the search can look for: players, higher NPCs, and all other NPCs. Each has a switch and several filters;
    // the server keeps them as settings, and the fields below are read from those.
    struct Kind {
        SettingField Switch, FirstFilter; // the settings of the other filters follow FirstFilter, one bit each
        bool ReserchData::*IsSought;
        List<bool ReserchData::*> Filters;
        SettingField SettingOf(int filter) const { return {FirstFilter.Word, FirstFilter.First + filter, 1}; }
    };
    enum TargetKind { Players, HigherNpcs, NormalNpcs }; // the places in Kinds
    static const Kind Kinds[3];

    bool AR_Active = false;
    int AR_Time = 5; // seconds between searches
    bool AR_Player_Active = false, AR_HighNpc_Active = false, AR_NormalNpc_Active = false;
    // Which players count as targets.
    bool AR_Player_AttackTarget = false, AR_Player_AlertTarget = false, AR_Player_Kwangsal = false,
         AR_Player_MunpaMember = false, AR_Player_AllianceMunpaMember = false, AR_Player_Normal = false,
         AR_Player_Guild = false;
    // Which NPCs count as targets.
    bool AR_HighNpc_AttackTarget = false, AR_HighNpc_Boss = false, AR_HighNpc_Elite = false;
    bool AR_NormalNpc_AttackTarget = false, AR_NormalNpc_Quest = false, AR_NormalNpc_FirstAttack = false,
         AR_NormalNpc_Normal = false;
    // Which kinds of targets come first. The keys are the numbers of SettingBit_Control_BattleTargeting.
    Dictionary<int, bool> dic_AR_TargetingCheck; // such as AutoBattlePriority_QuestNpc: whether this kind is hunted
    Dictionary<int, int> dic_AR_Targeting; // such as AutoBattlePriority_QuestNpc_Order: the kind's place in the order
};

// Which received items are dismantled at once. The choices live in a settings word.
struct AutoDecompData {
    static constexpr int SETTINGS_INDEX = 3; // the word that keeps the choices

    bool Type_Equipment = false, Type_Consumable = false;
    // Each name is one rank too high: Rank_Common stands for items of the rank Normal.
    bool Rank_Common = false, Rank_Uncommon = false, Rank_Rare = false;
    bool ExcludeCollectible = false;   // keeps items that collections still need
    bool ExcludeReinforcement = false; // keeps enhanced equipment
    bool Active = false; // the player has switched it on; it only works with the subscription, see IsActive()
    // Raised after the settings were read or saved, or the player has switched it; the argument: Active.
    static Handlers<bool> Switched;

    void Init() { *this = {}; }
    void ChooseNothing(); // and saves that: for each new subscription the player sets it up anew
    bool IsActive() const { return HasSubscriptionBuff() && Active; }
    bool HasSubscriptionBuff() const;
    void SetActive(bool bActive) { Active = bActive; } // only here; Save() stores it
    void Switch(bool on);                              // also in the settings, without sending them to the server
    void LoadFromSettings();
    void ApplyToSettings();
    void Save();
    static std::shared_ptr<AutoDecompData> Load();
};
