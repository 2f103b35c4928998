#include "game/records/Hunting.h"

#include "game/GameMain.h"
#include "net/NetworkMain.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
constexpr int ActiveBit = 15;
// The choices in the settings word. The last two are kept the other way round.
struct Choice {
    bool AutoDecompData::*Field;
    int Bit;
    bool IsInverted;
};
constexpr Choice choices[] = {
    {&AutoDecompData::Type_Equipment, 16, false},     {&AutoDecompData::Type_Consumable, 17, false},
    {&AutoDecompData::Rank_Common, 18, false},        {&AutoDecompData::Rank_Uncommon, 19, false},
    {&AutoDecompData::Rank_Rare, 20, false},          {&AutoDecompData::ExcludeCollectible, 21, true},
    {&AutoDecompData::ExcludeReinforcement, 22, true}};

void ShowActive(bool on) {
    const Ref<UIManager> windows = UIManager::instance;
    if (windows && windows->BaseScreenUI_) windows->BaseScreenUI_->SetAutoDecompActivation(on);
}
} // namespace

// The feature comes with a subscription, which the character carries as one of two buffs.
bool AutoDecompData::HasSubscriptionBuff() const {
    constexpr int Month = 332, Trial = 331;
    const auto field = Game()._FieldObjectManage;
    const Ref<PC> me = field ? field->GetMyPC() : nullptr;
    return me && (me->DicApplyRealBuff.contains(Month) || me->DicApplyRealBuff.contains(Trial));
}

void AutoDecompData::LoadFromSettings() {
    Init();
    if (!Game().uSettings.Has(SETTINGS_INDEX)) return;
    const uint32_t word = Game().uSettings[SETTINGS_INDEX];
    for (const Choice& choice : choices) this->*choice.Field = ((word >> choice.Bit & 1) != 0) != choice.IsInverted;
    Active = (word >> ActiveBit & 1) != 0;
    ShowActive(Active);
}
void AutoDecompData::ApplyToSettings() {
    if (!Game().uSettings.Has(SETTINGS_INDEX)) return;
    uint32_t& word = Game().uSettings[SETTINGS_INDEX];
    const auto write = [&word](int bit, bool on) { word = (word & ~(1u << bit)) | (on ? 1u << bit : 0); };
    for (const Choice& choice : choices) write(choice.Bit, this->*choice.Field != choice.IsInverted);
    write(ActiveBit, IsActive());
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
