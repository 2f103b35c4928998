#include "ui/framework/UISoundManager.h"

#include "engine/Log.h"
#include "ui/framework/UIManager.h"

COMPONENT(UISoundManager, Component, FIELDS(), ACTIONS())

void UISoundManager::Play(SoundType soundType) {
    if (UIManager::instance && UIManager::instance->uISoundManager)
        UIManager::instance->uISoundManager->StartSound(soundType);
}

void UISoundManager::StartSound(SoundType soundType) {
    if (const std::string* clip = SoundCatalog.Find(soundType))
        Game().SoundEffect(*clip, false, true);
    else
        Log::Info("존재하지 않는 타입입니다.");
}
