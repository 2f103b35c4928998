// The player's settings for auto-hunting: which targets it looks for, and which loot it dismantles.
#pragma once

#include "engine/Containers.h"
#include "engine/Handlers.h"
#include "game/Settings.h"
#include "protocol/enums/Items.h"

struct ReserchData {
    // --- The automatic search, as the settings say it at the moment
    static bool AR_Active() { return Settings::Search_AutoSearch.IsOn(); }
    static int AR_Time() { return CheckTerm(Settings::Search_AutoSearchTerm.Read()); } // seconds between searches
    static int CheckTerm(uint32_t unit); // the same for any value of that setting
    // Which players count as targets.
    static bool AR_Player_Active() { return Settings::Search_PCTarget.IsOn(); }
    static bool AR_Player_Kwangsal() { return Settings::Search_PC_Kwangsal.IsOn(); }
    static bool AR_Player_AttackTarget() { return Settings::Search_PC_AttackTarget.IsOn(); }
    static bool AR_Player_AlertTarget() { return Settings::Search_PC_AlertTarget.IsOn(); }
    static bool AR_Player_MunpaMember() { return Settings::Search_PC_MunpaMember.IsOn(); }
    static bool AR_Player_AllianceMunpaMember() { return Settings::Search_PC_AllianceMunpaMember.IsOn(); }
    static bool AR_Player_Guild() { return Settings::Search_PC_Guild.IsOn(); }
    static bool AR_Player_Normal() { return Settings::Search_PC_Normal.IsOn(); }
    // Which NPCs count as targets.
    static bool AR_HighNpc_Active() { return Settings::Search_HigherNpcTarget.IsOn(); }
    static bool AR_HighNpc_AttackTarget() { return Settings::Search_HigherNpc_AttackTarget.IsOn(); }
    static bool AR_HighNpc_Boss() { return Settings::Search_HigherNpc_Boss.IsOn(); }
    static bool AR_HighNpc_Elite() { return Settings::Search_HigherNpc_Elite.IsOn(); }
    static bool AR_NormalNpc_Active() { return Settings::Search_NormalNpcTarget.IsOn(); }
    static bool AR_NormalNpc_AttackTarget() { return Settings::Search_NormalNpc_AttackTarget.IsOn(); }
    static bool AR_NormalNpc_Quest() { return Settings::Search_NormalNpc_Quest.IsOn(); }
    static bool AR_NormalNpc_FirstAttack() { return Settings::Search_NormalNpc_FirstAttack.IsOn(); }
    static bool AR_NormalNpc_Normal() { return Settings::Search_NormalNpc_Normal.IsOn(); }

    // --- Which kinds of targets, such as AutoBattlePriority_QuestNpc, automatic hunting attacks first
    static bool dic_AR_TargetingCheck(Settings::Targeting kind) { return Settings::ComesFirst(kind).IsOn(); }
    // The kind's place among all kinds, from 0.
    static int dic_AR_Targeting(Settings::Targeting kind) { return Settings::PlaceOf(kind); }
};

// Which received items are dismantled at once. The choices live in a settings word.
struct AutoDecompData {
    static constexpr int SETTINGS_INDEX = 3; // the word that keeps the choices

    bool Type_Equipment = false, Type_Consumable = false;
    // Each name is one rank too high: Rank_Common stands for items of the rank Normal. scrappedRanks lists them.
    bool Rank_Common = false, Rank_Uncommon = false, Rank_Rare = false;
    bool ExcludeCollectible = false;   // keeps items that collections still need
    bool ExcludeReinforcement = false; // keeps enhanced equipment
    bool Active = false; // the player has switched it on; it only works with the subscription, see IsActive()
    bool IsActive() const { return HasSubscriptionBuff() && Active; }
    bool HasSubscriptionBuff() const;
    // Whether the player has chosen any kind, and any rank. Without both, nothing would be dismantled.
    bool HasKind() const { return Type_Equipment || Type_Consumable; }
    bool HasRank() const;

    static std::shared_ptr<AutoDecompData> Load();
    void LoadFromSettings();
    void SetActive(bool bActive); // stores all choices in the settings; the server hears of them with the next Save()
    void Save();                  // stores them and sends the settings
    void ChooseNothing();         // and saves that: for each new subscription the player sets it up anew
    // Raised after the settings were read or stored; the argument: Active.
    static Handlers<bool> Switched;

private:
    void Init() { *this = {}; }
    void ApplyToSettings();
};

// The ranks that can be chosen, in the order of their boxes, with the settings that keep them.
struct ScrappedRank {
    enum_ItemRank_Harvolen Rank;
    bool AutoDecompData::*Choice;
    SettingField Setting;
};
inline constexpr std::array scrappedRanks{
    ScrappedRank{enum_ItemRank_Harvolen::Normal, &AutoDecompData::Rank_Common, Settings::AutoDecomp_Common},
    ScrappedRank{enum_ItemRank_Harvolen::Common, &AutoDecompData::Rank_Uncommon, Settings::AutoDecomp_Uncommon},
    ScrappedRank{enum_ItemRank_Harvolen::Uncommon, &AutoDecompData::Rank_Rare, Settings::AutoDecomp_Rare},
};
