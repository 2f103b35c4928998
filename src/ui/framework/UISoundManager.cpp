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
        Game().SoundEffect(*clip);
    else
        Log::Info("존재하지 않는 타입입니다.");
}

void UISoundManager::Start_ArraySound(SoundType FirstSoundType, SoundType LastSoundType, float iDelay) {
    Start(ArraySound(FirstSoundType, LastSoundType, iDelay));
}
Routine UISoundManager::ArraySound(SoundType first, SoundType last, float delay) {
    StartSound(first);
    if (!SoundCatalog.Contains(first)) co_return;
    co_await Seconds(delay);
    StartSound(last);
}
