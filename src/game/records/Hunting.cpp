#include "game/records/Hunting.h"

#include "game/GameMain.h"
#include "net/NetworkMain.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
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

void ShowActive(bool active) {
    if (UIManager::instance && UIManager::instance->BaseScreenUI_)
        UIManager::instance->BaseScreenUI_->SetAutoDecompActivation(active);
}
} // namespace

bool AutoDecompData::HasSubscriptionBuff() const {
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    return own && (own->DicApplyRealBuff.contains(331) || own->DicApplyRealBuff.contains(332));
}

void AutoDecompData::LoadFromSettings() {
    Init();
    const List<uint32_t>& words = Game().uSettings;
    if (!words.Has(SETTINGS_INDEX)) return;
    for (const auto& [choice, bit, isInverted] : Choices)
        this->*choice = (GameMain::GetOut_InBits(words[SETTINGS_INDEX], 1, bit) != 0) != isInverted;
    ShowActive(Active);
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
    ShowActive(Active);
}

std::shared_ptr<AutoDecompData> AutoDecompData::Load() {
    auto data = std::make_shared<AutoDecompData>();
    data->LoadFromSettings();
    return data;
}
