/*
 * Plays interface sounds by looking up a SoundType in a fixed table and handing the clip's name to
 * Game().SoundEffect. Play is the way in for code without the component at hand: it goes through
 * the UIManager's instance to StartSound, which does the lookup. Start_ArraySound runs a routine
 * that plays two sounds with a pause between them. PlayTick names its clip directly and needs
 * neither the table nor the manager.
 */
#include "ui/framework/UISoundManager.h"

#include "engine/Log.h"
#include "ui/framework/UIManager.h"

COMPONENT(UISoundManager, Component, FIELDS(), ACTIONS())

// The name of the clip for each sound.
static const Dictionary<SoundType, std::string>& SoundCatalog() {
    using enum SoundType;
    // Filled on the first call and kept from then on. Several types may share a clip, as the three
    // attempts with "Sound_UI_Enchant" do, so a clip's name doesn't lead back to one type.
    static const Dictionary<SoundType, std::string> clips{{자동사용, "EFF_QuickSlot_Auto"},
                                                          {퀵슬롯내릴때, "Sound_UI_QuickSlot_Down"},
                                                          {퀵슬롯올릴때, "Sound_UI_QuickSlot_Up"},
                                                          {캐릭터변경시, "Sound_UI_Character_Btn"},
                                                          {게임시작화면나올때, "Sound_UI_Fullwindow"},
                                                          {캐릭터선택창입장, "Sound_UI_CharacterSelect"},
                                                          {버튼클릭, "Sound_UI_Click"},
                                                          {내_스텟오를때, "Sound_UI_Stat_Up"},
                                                          {내_스텟내려갈때, "Sound_UI_Stat_Down"},
                                                          {강화_시도, "Sound_UI_Enchant"},
                                                          {강화_성공, "Sound_Rein_Success"},
                                                          {강화_유지, "Sound_UI_Repair"},
                                                          {강화_하향, "Sound_Rein_Fail"},
                                                          {강화_파괴, "Sound_SoulFire_Fail"},
                                                          {세공_시도, "Sound_UI_Enchant"},
                                                          {세공_결과, "Sound_UI_Success"},
                                                          {속성_시도, "Sound_UI_Enchant"},
                                                          {속성_성공, "Sound_UI_Success"},
                                                          {속성_유지, "Sound_UI_Repair"},
                                                          {속성_하향, "Sound_UI_Fail"},
                                                          {문파성_클릭, "Sound_UI_Window"},
                                                          {공성_선포_1, "Sound_UI_stamp"},
                                                          {공성_선포_2, "Sound_UI_Confirm"},
                                                          {공성_선포취소, "Sound_UI_Cancle"},
                                                          {공성_필드입장, "EFF_Sound_Summon"},
                                                          {공성_메세지_승리, "Sound_Gacha_Reward_Final"},
                                                          {공성_메세지_무승부, "Sound_UI_Check"},
                                                          {공성_메세지_패배, "Sound_UI_Fail"},
                                                          {공성_종료, "EFF_Sound_Quest_Reward"}};
    return clips;
}

// Without a manager, or before it has its sound component, the sound is skipped without a message.
void UISoundManager::Play(SoundType soundType) {
    if (UIManager::instance && UIManager::instance->uISoundManager)
        UIManager::instance->uISoundManager->StartSound(soundType);
}

// Only setting the tick makes a sound; removing it is silent.
void UISoundManager::PlayTick(bool isTicked) {
    if (isTicked) Game().SoundEffect("Sound_UI_Check");
}

// A type without a clip gives an empty string and, unlike in StartSound, no line in the log.
std::string UISoundManager::ClipOf(SoundType soundType) {
    const std::string* clip = SoundCatalog().Find(soundType);
    return clip ? *clip : "";
}

// A type missing from the table plays nothing and leaves only a line in the log, so a new
// SoundType stays silent until it gets an entry above.
void UISoundManager::StartSound(SoundType soundType) {
    if (const std::string* clip = SoundCatalog().Find(soundType))
        Game().SoundEffect(*clip);
    else
        Log::Info("존재하지 않는 타입입니다.");
}

// Returns without waiting for the sounds; the routine plays the second one later.
void UISoundManager::Start_ArraySound(SoundType FirstSoundType, SoundType LastSoundType, float iDelay) {
    Start(ArraySound(FirstSoundType, LastSoundType, iDelay));
}
Routine UISoundManager::ArraySound(SoundType first, SoundType last, float delay) {
    StartSound(first);
    // StartSound has already logged the unknown type. The routine ends here, so the last sound
    // isn't played either.
    if (!SoundCatalog().Contains(first)) co_return;
    // The pause counts from the start of the first sound, not from its end: with a delay of 0.5 a
    // longer first clip is still playing when the second begins.
    co_await Seconds(delay);
    StartSound(last);
}
