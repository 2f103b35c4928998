#include "game/StartMusic.h"

#include "engine/App.h"
#include "engine/Audio.h"
#include "engine/Numbers.h"
#include "engine/Preferences.h"
#include "game/GameMain.h"
#include "game/SceneOrders.h"
#include "game/Settings.h"

Ref<AudioSource> StartMusic::UpdateAndLogin_AudioSource;
std::shared_ptr<AudioClip> StartMusic::UpdateClip;
float StartMusic::fLoadingVolume = 1;

void StartMusic::UpdateAndLogin_AudioPlay(bool bPlay) {
    if (!UpdateAndLogin_AudioSource) return;
    AudioSource& source = *UpdateAndLogin_AudioSource;
    if (!bPlay || Scenes::Active() != SceneName::Update) {
        source.Stop();
        source.Clip = nullptr;
        return;
    }
    if (source.Clip)
        UpdateClip = source.Clip;
    else
        source.Clip = UpdateClip;
    if (source.Clip) source.Play();
    SetAudioVolume();
}

void StartMusic::SetAudioVolume() {
    if (GameMain::Instance && Game().uSettings.Count() >= 6) {
        int percent = static_cast<int>(Settings::Sound_BgmVolum.Read());
        Preferences().SetInt("fVolum_0", percent);
        fLoadingVolume = static_cast<float>(percent) / 100;
    } else {
        fLoadingVolume =
            Preferences().Has("fVolum_0") ? static_cast<float>(Preferences().GetInt("fVolum_0")) / 100 : 0.5f;
        if (Preferences().GetInt("VolOnOff_0") == 1) fLoadingVolume = 0;
    }
    fLoadingVolume = Clamp01(fLoadingVolume);
    if (UpdateAndLogin_AudioSource) UpdateAndLogin_AudioSource->Volume = fLoadingVolume / 2;
}
