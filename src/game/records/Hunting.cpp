/*
 * Keeps the player's dismantling choices in step with the settings that store them. Loading resets
 * the object and copies the settings in; storing goes through ApplyToSettings, and Save then
 * passes the settings on to the network. Reading and writing walk the same two tables, Choices and
 * scrappedRanks, so an entry added there is covered in both directions.
 */
#include "game/records/Hunting.h"

#include "game/GameMain.h"
#include "protocol/enums/ItemKinds.h"
#include "requests/NetworkMain.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
// What the player chooses beside the switch itself and the ranks, and the setting that keeps it.
struct DecompChoice {
    bool AutoDecompData::*Value;
    SettingField Setting;
    bool IsInverted = false; // the setting is off while the choice is on
};
constexpr DecompChoice Choices[] = {
    {&AutoDecompData::Type_Equipment, Settings::AutoDecomp_Equipment},
    {&AutoDecompData::Type_Consumable, Settings::AutoDecomp_Consumable},
    {&AutoDecompData::ExcludeCollectible, Settings::AutoDecomp_CollectibleToo, true},
    {&AutoDecompData::ExcludeReinforcement, Settings::AutoDecomp_ReinforcedToo, true},
};
} // namespace

int ReserchData::CheckTerm(uint32_t unit) {
    const auto& seconds = Settings::SecondsBetweenSearches;
    // A unit past the end of the table takes the first entry, so nothing is read beyond the array.
    return seconds[unit < std::size(seconds) ? unit : 0];
}

constinit Handlers<bool> AutoDecompData::Switched;

bool AutoDecompData::HasSubscriptionBuff() const {
    const Ref<PC> own = OwnCharacter();
    const auto has = [&](SubscriptionBuff buff) { return own->DicApplyRealBuff.contains(ToInt(buff)); };
    // The null check must stay on the left, because the lambda dereferences own.
    return own && (has(SubscriptionBuff::WithStorage) || has(SubscriptionBuff::Plain));
}

bool AutoDecompData::HasRank() const {
    return std::ranges::any_of(scrappedRanks, [this](const ScrappedRank& rank) { return this->*rank.Choice; });
}

void AutoDecompData::ChooseNothing() {
    Init();
    Save();
}

void AutoDecompData::LoadFromSettings() {
    Init();
    // Without the settings word all choices keep their defaults, and Switched isn't raised.
    if (!Game().uSettings.Has(SETTINGS_INDEX)) return;
    Active = Settings::DropItemGet_AutoDecompActive.IsOn();
    // With IsInverted the comparison flips the value: a setting that is off gives false != true,
    // so ExcludeCollectible becomes true.
    for (const DecompChoice& choice : Choices) this->*choice.Value = choice.Setting.IsOn() != choice.IsInverted;
    for (const ScrappedRank& rank : scrappedRanks) this->*rank.Choice = rank.Setting.IsOn();
    Switched.Fire(Active);
}

void AutoDecompData::ApplyToSettings() {
    if (!Game().uSettings.Has(SETTINGS_INDEX)) return; // they are empty until the server has sent them
    // Stores IsActive() and not Active, so without the subscription the setting goes off even
    // while Active is true.
    Settings::DropItemGet_AutoDecompActive.Write(IsActive());
    Settings::DropItemGet_AutoDecompOff.Write(!IsActive()); // the same the other way round
    for (const DecompChoice& choice : Choices) choice.Setting.Write(this->*choice.Value != choice.IsInverted);
    for (const ScrappedRank& rank : scrappedRanks) rank.Setting.Write(this->*rank.Choice);
}
void AutoDecompData::SetActive(bool bActive) {
    Active = bActive;
    ApplyToSettings();
    Switched.Fire(Active);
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
