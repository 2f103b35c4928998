// The fortune page that belongs to each equipment preset.
#include "handlers/growth/GrowthPackets.h"

#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "protocol/Growth.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/dialogs/UICon_Confirm_FortunePreset.h"

namespace {
// Copies the preset numbers from either message into equipAndFortunePresetData, then refreshes the
// dialog if it was a list, or closes it if it was an accepted change.
constexpr enum_UICon PresetKind = enum_UICon::UICon_Confirm_FortunePreset;

template <typename Numbers>
void KeepPresets(const Numbers& presets) {
    auto& kept = Game().equipAndFortunePresetData;
    // The length of the kept list sets the loop, so the message must bring at least that many
    // numbers.
    for (int i = 0; i < kept.Count(); ++i) kept[i] = presets[i];
}
} // namespace

void GrowthPackets::ReceiveFortunePresetInfo(const SP_FORTUNE_PRESET_INFO& packet) {
    KeepPresets(packet._i32FortunePreset);
    if (const auto dialog = UIManager::instance->Find<UICon_Confirm_FortunePreset>(PresetKind)) dialog->ShowChoices();
}
void GrowthPackets::ReceiveFortunePresetApply(const SP_FORTUNE_PRESET& packet) {
    // A refusal keeps the old numbers and leaves the dialog open.
    if (TellIfRefused(packet._i32Result)) return;
    KeepPresets(packet._i32FortunePreset);
    UIManager::instance->UIClose(PresetKind);
}

static const Receives<&GrowthPackets::ReceiveFortunePresetInfo, &GrowthPackets::ReceiveFortunePresetApply>
    fortunePresetsMessages;
