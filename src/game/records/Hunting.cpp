#include "game/records/Hunting.h"

#include "game/GameMain.h"
#include "game/Settings.h"
#include "protocol/enums/ItemKinds.h"
#include "requests/NetworkMain.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
// The place of each choice in the settings word. The last two are stored the other way round: 0 spares.
struct ChoiceBit {
    bool AutoDecompData::*Choice;
    int Bit;
    bool IsInverted = false;
};
constexpr ChoiceBit Choices[] = {
    {&AutoDecompData::Active, 15},
    {&AutoDecompData::Type_Equipment, 16},
    {&AutoDecompData::Type_Consumable, 17},
    {&AutoDecompData::Rank_Common, 18},
    {&AutoDecompData::Rank_Uncommon, 19},
    {&AutoDecompData::Rank_Rare, 20},
    {&AutoDecompData::ExcludeCollectible, 21, true},
    {&AutoDecompData::ExcludeReinforcement, 22, true},
};

// The same of whom the search looks for, in the word of the search.
struct SearchBit {
    bool ReserchData::*Choice;
    int Bit;
};
constexpr SearchBit SearchChoices[] = {
    {&ReserchData::AR_Active, 0},
    {&ReserchData::AR_Player_Active, 3},
    {&ReserchData::AR_Player_Kwangsal, 4},
    {&ReserchData::AR_Player_AttackTarget, 5},
    {&ReserchData::AR_Player_AlertTarget, 6},
    {&ReserchData::AR_Player_MunpaMember, 7},
    {&ReserchData::AR_Player_AllianceMunpaMember, 8},
    {&ReserchData::AR_Player_Guild, 9},
    {&ReserchData::AR_Player_Normal, 10},
    {&ReserchData::AR_HighNpc_Active, 11},
    {&ReserchData::AR_HighNpc_AttackTarget, 12},
    {&ReserchData::AR_HighNpc_Boss, 13},
    {&ReserchData::AR_HighNpc_Elite, 14},
    {&ReserchData::AR_NormalNpc_Active, 15},
    {&ReserchData::AR_NormalNpc_AttackTarget, 16},
    {&ReserchData::AR_NormalNpc_Quest, 17},
    {&ReserchData::AR_NormalNpc_FirstAttack, 18},
    {&ReserchData::AR_NormalNpc_Normal, 19},
};
} // namespace

void ReserchData::LoadFromSettings() {
    const uint32_t search = Game().uSettings[ToInt(SettingArray::SettingBit_Control_Search)];
    const uint32_t targets = Game().uSettings[ToInt(SettingArray::SettingBit_Control_BattleTargeting)];
    for (const auto& [choice, bit] : SearchChoices) this->*choice = (search >> bit & 1) != 0;
    constexpr int Periods[]{3, 5, 10, 15}; // seconds
    AR_Time = Periods[Settings::Search_AutoSearchTerm.Read()];
    using enum SettingBit_Control_BattleTargeting;
    for (const auto target :
         {AutoBattlePriority_AttackNpc, AutoBattlePriority_AttackPc, AutoBattlePriority_EnemyPc,
          AutoBattlePriority_PreemptiveNpc, AutoBattlePriority_QuestNpc, AutoBattlePriority_Search}) {
        const int isHunted = ToInt(target), order = isHunted + 1; // three bits, behind the one for whether
        dic_AR_TargetingCheck.Set(isHunted, (targets >> isHunted & 1) != 0);
        dic_AR_Targeting.Set(order, static_cast<int>(targets >> order & 7));
    }
}

constinit Handlers<bool> AutoDecompData::Switched;

bool AutoDecompData::HasSubscriptionBuff() const {
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    const auto has = [&](SubscriptionBuff buff) { return own->DicApplyRealBuff.contains(ToInt(buff)); };
    return own && (has(SubscriptionBuff::WithStorage) || has(SubscriptionBuff::Plain));
}

void AutoDecompData::LoadFromSettings() {
    Init();
    const List<uint32_t>& words = Game().uSettings;
    if (!words.Has(SETTINGS_INDEX)) return;
    for (const auto& [choice, bit, isInverted] : Choices)
        this->*choice = (GameMain::GetOut_InBits(words[SETTINGS_INDEX], 1, bit) != 0) != isInverted;
    Switched.Fire(Active);
}

void AutoDecompData::ApplyToSettings() {
    List<uint32_t>& words = Game().uSettings;
    if (!words.Has(SETTINGS_INDEX)) return;
    for (const auto& [choice, bit, isInverted] : Choices) {
        const bool value = choice == &AutoDecompData::Active ? IsActive() : this->*choice;
        words[SETTINGS_INDEX] = GameMain::SetSettingVar_InBits(words[SETTINGS_INDEX], value != isInverted, bit, 1);
    }
}

void AutoDecompData::Save() {
    ApplyToSettings();
    Game().networkMain->SaveSetting();
    Switched.Fire(Active);
}

std::shared_ptr<AutoDecompData> AutoDecompData::Load() {
    auto data = std::make_shared<AutoDecompData>();
    data->LoadFromSettings();
    return data;
}
