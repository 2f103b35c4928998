#include "game/records/Hunting.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] bool AutoDecompData::HasSubscriptionBuff() const {
    NotBuilt("AutoDecompData::HasSubscriptionBuff");
    return false;
}

[[gnu::weak]] void AutoDecompData::LoadFromSettings() {
    NotBuilt("AutoDecompData::LoadFromSettings");
}

[[gnu::weak]] void AutoDecompData::ApplyToSettings() {
    NotBuilt("AutoDecompData::ApplyToSettings");
}

[[gnu::weak]] void AutoDecompData::Save() {
    NotBuilt("AutoDecompData::Save");
}

[[gnu::weak]] std::shared_ptr<AutoDecompData> AutoDecompData::Load() {
    auto data = std::make_shared<AutoDecompData>();
    data->LoadFromSettings();
    return data;
}
