#include "game/records/Hunting.h"

#include "game/GameMain.h"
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
} // namespace

void ReserchData::LoadFromSettings() {
    const uint32_t search = Game().uSettings[ToInt(SettingArray::SettingBit_Control_Search)];
    const uint32_t targets = Game().uSettings[ToInt(SettingArray::SettingBit_Control_BattleTargeting)];
    // From the first bit on; the period takes two.
    bool ReserchData::*const choices[] = {
        &ReserchData::AR_Active,
        nullptr,
        nullptr,
        &ReserchData::AR_Player_Active,
        &ReserchData::AR_Player_Kwangsal,
        &ReserchData::AR_Player_AttackTarget,
        &ReserchData::AR_Player_AlertTarget,
        &ReserchData::AR_Player_MunpaMember,
        &ReserchData::AR_Player_AllianceMunpaMember,
        &ReserchData::AR_Player_Guild,
        &ReserchData::AR_Player_Normal,
        &ReserchData::AR_HighNpc_Active,
        &ReserchData::AR_HighNpc_AttackTarget,
        &ReserchData::AR_HighNpc_Boss,
        &ReserchData::AR_HighNpc_Elite,
        &ReserchData::AR_NormalNpc_Active,
        &ReserchData::AR_NormalNpc_AttackTarget,
        &ReserchData::AR_NormalNpc_Quest,
        &ReserchData::AR_NormalNpc_FirstAttack,
        &ReserchData::AR_NormalNpc_Normal,
    };
    int bit = 0;
    for (bool ReserchData::*choice : choices) {
        if (choice) this->*choice = (search >> bit & 1) != 0;
        ++bit;
    }
    const int period = static_cast<int>(search >> 1 & 3);
    AR_Time = period == 0 ? 3 : 5 * period;
    for (int group : {4, 0, 8, 20, 12, 16}) { // whether it is hunted, and behind that its place in the order
        dic_AR_TargetingCheck.Set(group, (targets >> group & 1) != 0);
        dic_AR_Targeting.Set(group + 1, static_cast<int>(targets >> (group + 1) & 7));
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
