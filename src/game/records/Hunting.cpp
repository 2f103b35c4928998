#include "game/records/Hunting.h"

#include "game/GameMain.h"
#include "protocol/enums/ItemKinds.h"
#include "requests/NetworkMain.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
// What the player chooses beside the switch itself, and the setting that keeps it.
struct DecompChoice {
    bool AutoDecompData::*Value;
    SettingField Setting;
    bool IsInverted = false; // the setting is off while the choice is on
};
constexpr DecompChoice Choices[] = {
    {&AutoDecompData::Type_Equipment, Settings::AutoDecomp_Equipment},
    {&AutoDecompData::Type_Consumable, Settings::AutoDecomp_Consumable},
    {&AutoDecompData::Rank_Common, Settings::AutoDecomp_Common},
    {&AutoDecompData::Rank_Uncommon, Settings::AutoDecomp_Uncommon},
    {&AutoDecompData::Rank_Rare, Settings::AutoDecomp_Rare},
    {&AutoDecompData::ExcludeCollectible, Settings::AutoDecomp_CollectibleToo, true},
    {&AutoDecompData::ExcludeReinforcement, Settings::AutoDecomp_ReinforcedToo, true},
};
} // namespace

const ReserchData::Kind ReserchData::Kinds[]{
    {Settings::Search_PCTarget,
     Settings::Search_PC_Kwangsal,
     &ReserchData::AR_Player_Active,
     {&ReserchData::AR_Player_Kwangsal, &ReserchData::AR_Player_AttackTarget, &ReserchData::AR_Player_AlertTarget,
      &ReserchData::AR_Player_MunpaMember, &ReserchData::AR_Player_AllianceMunpaMember, &ReserchData::AR_Player_Guild,
      &ReserchData::AR_Player_Normal}},
    {Settings::Search_HigherNpcTarget,
     Settings::Search_HigherNpc_AttackTarget,
     &ReserchData::AR_HighNpc_Active,
     {&ReserchData::AR_HighNpc_AttackTarget, &ReserchData::AR_HighNpc_Boss, &ReserchData::AR_HighNpc_Elite}},
    {Settings::Search_NormalNpcTarget,
     Settings::Search_NormalNpc_AttackTarget,
     &ReserchData::AR_NormalNpc_Active,
     {&ReserchData::AR_NormalNpc_AttackTarget, &ReserchData::AR_NormalNpc_Quest, &ReserchData::AR_NormalNpc_FirstAttack,
      &ReserchData::AR_NormalNpc_Normal}}};

void ReserchData::LoadFromSettings() {
    AR_Active = Settings::Search_AutoSearch.IsOn();
    AR_Time = Settings::SecondsBetweenSearches[Settings::Search_AutoSearchTerm.Read()];
    for (const Kind& kind : Kinds) {
        this->*kind.IsSought = kind.Switch.IsOn();
        for (int filter = 0; filter < kind.Filters.Count(); ++filter)
            this->*kind.Filters[filter] = kind.SettingOf(filter).IsOn();
    }
    using enum SettingBit_Control_BattleTargeting;
    for (const auto& [kind, order] : {std::pair{AutoBattlePriority_AttackNpc, AutoBattlePriority_AttackNpc_Order},
                                      {AutoBattlePriority_AttackPc, AutoBattlePriority_AttackPc_Order},
                                      {AutoBattlePriority_EnemyPc, AutoBattlePriority_EnemyPc_Order},
                                      {AutoBattlePriority_PreemptiveNpc, AutoBattlePriority_PreemptiveNpc_Order},
                                      {AutoBattlePriority_QuestNpc, AutoBattlePriority_QuestNpc_Order},
                                      {AutoBattlePriority_Search, AutoBattlePriority_Search_Order}}) {
        dic_AR_TargetingCheck.Set(ToInt(kind), Settings::ComesFirst(kind).IsOn());
        dic_AR_Targeting.Set(ToInt(order), static_cast<int>(Settings::PlaceInOrder(order).Read()));
    }
}

constinit Handlers<bool> AutoDecompData::Switched;

bool AutoDecompData::HasSubscriptionBuff() const {
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    const auto has = [&](SubscriptionBuff buff) { return own->DicApplyRealBuff.contains(ToInt(buff)); };
    return own && (has(SubscriptionBuff::WithStorage) || has(SubscriptionBuff::Plain));
}

void AutoDecompData::ChooseNothing() {
    Init();
    Save();
}

// Two settings keep the switch, the second one with the opposite value.
static void StoreSwitch(bool on) {
    Settings::DropItemGet_AutoDecompActive.Write(on);
    Settings::DropItemGet_AutoDecompOff.Write(!on);
}
void AutoDecompData::Switch(bool on) {
    Active = on;
    if (Game().uSettings.Has(SETTINGS_INDEX)) StoreSwitch(on); // they are empty until the server has sent them
    Switched.Fire(on);
}

void AutoDecompData::LoadFromSettings() {
    Init();
    if (!Game().uSettings.Has(SETTINGS_INDEX)) return;
    Active = Settings::DropItemGet_AutoDecompActive.IsOn();
    for (const DecompChoice& choice : Choices) this->*choice.Value = choice.Setting.IsOn() != choice.IsInverted;
    Switched.Fire(Active);
}

void AutoDecompData::ApplyToSettings() {
    if (!Game().uSettings.Has(SETTINGS_INDEX)) return;
    StoreSwitch(IsActive());
    for (const DecompChoice& choice : Choices) choice.Setting.Write(this->*choice.Value != choice.IsInverted);
}

void AutoDecompData::Save() {
    ApplyToSettings();
    Game().networkMain->SaveSetting();
    Switched.Fire(Active);
}

std::shared_ptr<AutoDecompData> AutoDecompData::Load() {
    auto choices = std::make_shared<AutoDecompData>();
    choices->LoadFromSettings();
    return choices;
}
