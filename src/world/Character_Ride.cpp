#include "world/Character.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void Character::SetHorse(int, int, int, int) {
    NotBuilt("Character::SetHorse");
}

[[gnu::weak]] void Character::GetHorseModel(int) {
    NotBuilt("Character::GetHorseModel");
}

[[gnu::weak]] std::string Character::GetMyHorseModelName(int) {
    NotBuilt("Character::GetMyHorseModelName");
    return {};
}

[[gnu::weak]] void Character::SetRide(int, int) {
    NotBuilt("Character::SetRide");
}

[[gnu::weak]] void Character::FlagAppear() {
    NotBuilt("Character::FlagAppear");
}

[[gnu::weak]] void Character::FlagModelSet() {
    NotBuilt("Character::FlagModelSet");
}

[[gnu::weak]] void Character::DoFadeIn() {
    NotBuilt("Character::DoFadeIn");
}

[[gnu::weak]] void Character::DoFadeOut() {
    NotBuilt("Character::DoFadeOut");
}

[[gnu::weak]] Routine Character::FadeIn() {
    NotBuilt("Character::FadeIn");
    co_return;
}

[[gnu::weak]] Routine Character::FadeOut() {
    NotBuilt("Character::FadeOut");
    co_return;
}

[[gnu::weak]] void Character::DoBossRaidEnter(int, int, uint32_t) {
    NotBuilt("Character::DoBossRaidEnter");
}

[[gnu::weak]] Routine Character::BossRaidCameraCo(int, int, uint32_t) {
    NotBuilt("Character::BossRaidCameraCo");
    co_return;
}
