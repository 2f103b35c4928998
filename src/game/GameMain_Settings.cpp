// Takes over the settings words, which the server keeps, and answers small questions to the defines and the
// preferences.
#include "game/GameMain.h"

#include "engine/Device.h"
#include "engine/Preferences.h"
#include "engine/ui/Joystick.h"
#include "engine/world/FieldView.h"
#include "game/News.h"
#include "game/Settings.h"
#include "game/player/PlayData.h"
#include "game/records/Hunting.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "world/auto/AutoPlay.h"
#include "world/control/PlayerControl.h"

// --- The settings words

void GameMain::SetSetting(std::span<const uint32_t> uSetting) {
    // Copies the words, since a span doesn't own them. This comes first because SetTexture_Quality
    // below looks into uSettings.
    uSettings = List<uint32_t>(uSetting.begin(), uSetting.end());
    // With bChoice set on the next line, a later batch of settings leaves Alarm_Push as it
    // arrived, unless bChoice has been cleared in between.
    if (!bChoice) Settings::Alarm_Push.Write(0); // he has refused news at the sign-in
    bChoice = true;                              // from now on, the settings say it
    SetVolume();
    SetTexture_Quality();
    SetFrameRate();
    // _PlayData must exist by now: unlike autoPlay and playerControl, it is used without a check.
    _PlayData->_IsCameraShake = Settings::Camera_Shake.IsOn();
    // The setting is a whole number in hundredths, so 50 becomes 0.5. The cast comes before the
    // division, which would otherwise drop the fraction.
    _PlayData->_CameraShakeValue = static_cast<float>(Settings::Camera_ShakeValue.Read()) / 100;
    // Only a run that is already switched on is started again; new settings alone never begin one
    // here.
    if (autoPlay && autoPlay->autoPlaytoggle) autoPlay->StartAutoPlay(); // starts again with the new settings
    bsystemmsg = Settings::Convenience_SystemMsg.IsOn();
    VillageCheck_BuffAuto();
    // The settings come after the character, so they are read again.
    if (autoDecompData) autoDecompData->LoadFromSettings();
    // Told after the fields above are set, so whoever reads them on this news finds the new
    // values. The joystick and groundTouch are set only after this call.
    News::Tell(Refresh::Settings);
    // Without a player control the rest is left out, so whatever must happen on every call belongs
    // above this line.
    if (!playerControl) return;
    if (playerControl->joystick) playerControl->joystick->Object().SetActive(Settings::Convenience_JoystickUse.IsOn());
    playerControl->groundTouch = Settings::TouchMove_On.IsOn();
}
// Keeps a copy of the switch. A change of the setting reaches bvillagebuff only when this runs
// again, as SetSetting makes it do.
void HuntingState::VillageCheck_BuffAuto() {
    bvillagebuff = Settings::Convenience_VillageBuff.IsOn();
}
void GameMain::SetFrameRate() {
    constexpr int Saving = 20; // frames per second
    // The saving mode wins over the player's choice, so this has to run again whenever
    // SaveModeCheck changes. Camera_FPS holds an index into FrameRates and not a rate, and it must
    // lie within that table.
    Device().TargetFrameRate = SaveModeCheck ? Saving : Settings::FrameRates[Settings::Camera_FPS.Read()];
}
void GameMain::SetTexture_Quality() {
    constexpr int Finest = FieldView::Finest;
    const SettingField& choice = Settings::Texture_Quality;
    // A list that doesn't have this word counts as the finest quality, so the word is read only
    // when it is there.
    const int quality = uSettings.Has(choice.Word) ? static_cast<int>(choice.Read()) : Finest;
    // A value above Finest is ignored, and the quality set before stays in force.
    if (quality <= Finest) FieldView::SetQuality(quality);
}

// --- Windows that the server switches off

void GameMain::Emergency_Block_UI(uint32_t type, uint32_t flag) {
    using enum enum_UICon;
    using Hidden = enum_UI_HIDE;
    // Built once, at the first call. Make and Cook share a window: Cook with flag 0 sets the entry
    // of UICon_Make to true and leaves isCook alone, while Make with flag 0 sets both.
    static const std::map<Hidden, enum_UICon> windows{
        {Hidden::CashShop, UICon_CashShop},
        {Hidden::Transform, UICon_Transform},
        {Hidden::Suho, UICon_Suho},
        {Hidden::EightStone, UICon_EightStone},
        {Hidden::Quest, UICon_Quest},
        {Hidden::Mission, UICon_Mission},
        {Hidden::PVPBook, UICon_PVPBook},
        {Hidden::NPCBook, UICon_Book_NPC},
        {Hidden::ItemBook, UICon_New_ItemBook},
        {Hidden::Dungeon, UICon_Dungeon},
        {Hidden::BangPa, UICon_Munpa},
        {Hidden::Exchange, UICon_Exchange},
        {Hidden::Make, UICon_Make}, // hides one half of the window, and Cook the other one: see isCook
        {Hidden::Cook, UICon_Make},
        {Hidden::Ranking, UICon_Ranking},
        {Hidden::Camp, UICon_Camp},
        {Hidden::Mail, UICon_Mail},
        {Hidden::Event, UICon_Event},
        {Hidden::GyeongMaek, UICon_GyeongMaek},
        {Hidden::Castle, UICon_Tax},
        {Hidden::Request, UICon_Request},
    };
    const auto what = static_cast<Hidden>(type);
    // The flag tells whether the window is allowed: 0 hides it, and any other value shows it
    // again.
    const bool isHidden = flag == 0;
    if (what == Hidden::Make) isCook = isHidden;
    // A type outside the table counts only if it is Awake_Active, which is kept under its own type
    // in dic_HideFlag because it has no window here. Other types change nothing.
    if (const auto window = windows.find(what); window != windows.end())
        dic_HideUI.Set(window->second, isHidden);
    else if (what == Hidden::Awake_Active)
        dic_HideFlag.Set(what, isHidden);
}

// --- Defines

bool GameMain::SynthesisDefine_Check(RewardType rewardType) {
    static const std::map<RewardType, const char*> keys{{RewardType::Transform, "SynthesisDefine_Transform"},
                                                        {RewardType::ZodiacStone, "SynthesisDefine_EightStone"},
                                                        {RewardType::Suho, "SynthesisDefine_Suho"},
                                                        {RewardType::Gyeongmaek, "SynthesisDefine_Gyeongmaek"},
                                                        {RewardType::Suho_Confirmed, "SynthesisDefine_Suho_Confirmed"}};
    // Gems need no define and are always allowed, so they are answered before the lookup; they
    // have no entry in the table and would otherwise get false.
    if (rewardType == RewardType::Gem) return true;
    auto key = keys.find(rewardType);
    // A type without a key is refused before the define table is asked. The text must be exactly
    // "1": "01" or "true" also give false.
    return key != keys.end() && TextDataHolder::GetTextData_Define().Value(key->second) == "1";
}

// --- Preferences

void GameMain::SetPlayerPrefs(const std::string& strKey, int iKey) {
    // Writes to the preferences only; uSettings is not touched.
    Preferences().SetInt(strKey, iKey);
}
