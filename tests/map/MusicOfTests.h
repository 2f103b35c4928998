// Gives the game a sound pack that has every title, and a source that plays them.
#pragma once

#include "engine/Assets.h"
#include "engine/Audio.h"
#include "engine/ContentPack.h"
#include "game/GameMain.h"
#include "game/GameOption.h"
#include "tables/DataHolder.h"

inline void HaveMusic() {
    PackWriter writer;
    writer.Add("*", AudioClip::PackType, "{}");
    DataHolder::Instance().AssetBundle_Audio = ContentPack::OpenBytes(writer.Bytes());
    Game().gameOption = std::make_shared<GameOption>();
    Game().audioSource = Game().Object().AddComponent<AudioSource>();
}
