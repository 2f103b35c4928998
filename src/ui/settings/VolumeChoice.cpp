/*
 * Ties a row's buttons and slider to the switch and the volume that SoundChannels finds under the
 * name in Sounds. Enabling the row shows both. A click or a released slider passes on the new
 * value first, and then has the game apply its volumes.
 */
#include "ui/settings/VolumeChoice.h"

#include "engine/ui/Image.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/rules/SoundChannels.h"

COMPONENT(VolumeChoice, Component, FIELDS(Sounds, Choices, Volume, Percent), ACTIONS(ClickChoice, TakeVolume))

void VolumeChoice::Enabled() {
    ShowChoice();
    ShowPercent(Volume, Percent, SoundChannels::VolumeOf(SoundChannels::Named(Sounds)));
}
void VolumeChoice::ShowChoice() {
    const bool isOff = Show(Choices, SoundChannels::SwitchOf(SoundChannels::Named(Sounds))) == 0;
    Dim(Volume, isOff);
}
void VolumeChoice::ClickChoice(int value) {
    SoundChannels::SwitchOf(SoundChannels::Named(Sounds)).Write(static_cast<uint32_t>(value));
    ShowChoice();
    Game().SetVolume();
}
void VolumeChoice::TakeVolume() {
    TakePercent(Volume, Percent, SoundChannels::VolumeOf(SoundChannels::Named(Sounds)));
    Game().SetVolume();
}
