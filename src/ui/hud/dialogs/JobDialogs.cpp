/*
 * Lets the player choose a class and reports the choice, as a place from 0, to the callback stored
 * by Set. In the first dialog a click on a portrait only marks it and starts the fades, and the
 * confirm button reports it. In the second a click on a way opens a further question, whose answer
 * comes back through ClickConfirm together with the way. Without a callback the answer goes
 * nowhere, so Set has to come before the player answers.
 */
#include "ui/hud/dialogs/JobDialogs.h"

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(UICon_ConfirmWin_SelectJob, DialogWindow,
          FIELDS(_Image_Character, _Text_Character_Name, _TR_Target, Button_Choose, OnOffTimer, UpT, UnSeletedColor,
                 SeletedColor),
          ACTIONS(ClickCharacter, ClickConfirm))
COMPONENT(UICon_ConfirmWin_Low_3st_JobSelect, DialogWindow,
          FIELDS(_Text_Chensin_Explain, _Text_ghost_Explain, _Image_Cheonshin_Man, _Image_Cheonshin_WoMan,
                 _Image_Ghishin_Man, _Image_Ghinshin_WoMan, _Image_Chenshin_Bg, _Image_ghost_Bg),
          ACTIONS(ClickCharacter, ClickWarp))

namespace {
// The row is the place of the portrait, the column 0 for a man and 1 for a woman: portrait 2 of a
// woman is "6_Kiin_Gang". The rows must stand in the order of _Image_Character.
constexpr const char* Portraits[][2]{// for each class a man and a woman
                                     {"1_Kiin_Ho", "2_Kiin_Ho"},
                                     {"3_Kiin_Pae", "4_Kiin_Pae"},
                                     {"5_Kiin_Gang", "6_Kiin_Gang"},
                                     {"7_Kiin_Hwan", "8_Kiin_Hwan"}};
} // namespace

// --- Four portraits

void UICon_ConfirmWin_SelectJob::Open() {
    UICon::Open();
    _Ie_Arr_Image_Change = List<RunningRoutine>::Sized(_Image_Character.Count());
    // ShowLight reads this list, so it needs its size before the loop below.
    light = List<float>::Sized(_Image_Character.Count());
    const bool isWoman = OwnCharacter()->sex == PCSex::Woman;
    for (int i = 0; i < _Image_Character.Count(); ++i) {
        ShowLight(i);
        // A portrait beyond the end of the table keeps the sprite it has.
        if (i < static_cast<int>(std::size(Portraits)))
            _Image_Character[i]->SetSprite(
                UIManager::instance->GetSprite(Portraits[i][isWoman ? 1 : 0], AtlasType::BundleIconAtlas));
    }
    UIManager::instance->Select_ListItem(nullptr);
    SeletedItem = NoChoice;
    SetLit(Button_Choose, false); // looks disabled, but a press on it still says that a choice is missing
}

void UICon_ConfirmWin_SelectJob::ClickCharacter(int index) {
    SeletedItem = index;
    SetLit(Button_Choose, true);
    UIManager::instance->Select_ListItem(_TR_Target[index]);
    // An old fade must not run on beside a new one: both would change the same light, perhaps in
    // opposite directions, and might never reach their goals.
    StopFades();
    // Every portrait gets a routine, but one whose light is already at its goal ends without
    // waiting.
    for (int i = 0; i < _Image_Character.Count(); ++i) Start(_Ie_Arr_Image_Change[i], ColorChange(i == index, i));
}

// With the default colours, a light of 0.5 gives the portrait 0.9 in red, green and blue, halfway
// from 0.8 to 1. The name goes from white to yellow in the same way.
void UICon_ConfirmWin_SelectJob::ShowLight(int index) {
    const Color yellow = TextColours::GetColorByHexadecimal(TextColours::Get_enum_TextColor(enum_TextColor::Yellow));
    _Image_Character[index]->SetColor(Color::Lerp(UnSeletedColor, SeletedColor, light[index]));
    _Text_Character_Name[index]->SetColor(Color::Lerp(Color::White, yellow, light[index]));
}
// A fade that was interrupted goes on from the light that the portrait has now.
Routine UICon_ConfirmWin_SelectJob::ColorChange(bool IsOn, int index) {
    // With the defaults, a full change takes about 50 steps of 0.02 seconds, so about one second.
    // Clamp01 makes the light end at exactly 0 or 1 in spite of rounding; without it the
    // comparison with the goal might never succeed. UpT has to be above 0.
    const float goal = IsOn ? 1 : 0, step = IsOn ? UpT : -UpT;
    while (light[index] != goal) {
        co_await Seconds(OnOffTimer);
        light[index] = Clamp01(light[index] + step);
        ShowLight(index);
    }
    _Ie_Arr_Image_Change[index] = nullptr;
}
void UICon_ConfirmWin_SelectJob::StopFades() {
    for (RunningRoutine& fade : _Ie_Arr_Image_Change) {
        Stop(fade);
        fade = nullptr;
    }
}

// Only a yes needs a choice; without one the dialog stays open. A no is passed on with whatever is
// chosen, which may be NoChoice.
void UICon_ConfirmWin_SelectJob::ClickConfirm(bool IsOn) {
    if (IsOn && !_Image_Character.Has(SeletedItem)) return ToastWords("UI.SELECT.JOB.MSG.1");
    if (const Dele_UICon_ConfirmWin_SelectJob receive = _Dele_To_Return) receive(IsOn, SeletedItem);
    Close();
}
void UICon_ConfirmWin_SelectJob::Close() {
    StopFades();
    UICon::Close();
}

// --- Two ways

void UICon_ConfirmWin_Low_3st_JobSelect::ShowPictures(bool on) {
    if (!UIManager::instance) return;
    auto show = [on](const Ref<Image>& image, const char* sprite, AtlasType atlas) {
        if (!image) return;
        image->SetSprite(on ? UIManager::instance->GetSprite(sprite, atlas) : nullptr);
        // An image without a sprite is switched off, whether the pictures are being put away or
        // the sprite wasn't found.
        image->SetEnabled(image->HasSprite());
    };
    show(_Image_Cheonshin_Man, "11_Cheon_male", AtlasType::BundleIconAtlas);
    show(_Image_Cheonshin_WoMan, "12_Cheon_Female", AtlasType::BundleIconAtlas);
    show(_Image_Ghishin_Man, "9_Gwi_male", AtlasType::BundleIconAtlas);
    show(_Image_Ghinshin_WoMan, "10_Gwi_Female", AtlasType::BundleIconAtlas);
    show(_Image_Chenshin_Bg, "PC_BackgroundTitle_3st_LowCheon", AtlasType::PictureUIAtlas);
    show(_Image_ghost_Bg, "PC_BackgroundTitle_3st_LowGwi", AtlasType::PictureUIAtlas);
}

void UICon_ConfirmWin_Low_3st_JobSelect::Open() {
    UICon::Open();
    // The explanations are written only at the first opening and kept for later ones.
    if (!bInit) Init();
    UIManager::instance->Select_ListItem(nullptr);
}

void UICon_ConfirmWin_Low_3st_JobSelect::Init() {
    const TextData_SKillInfo& skills = TextDataHolder::GetTextData_SKillInfo();
    // Writes what the way is, and what the skill does that the player gets with it.
    const auto explain = [&](const Ref<Text>& label, const char* key, enum_Specific_Skill gift) {
        std::string text = Words(key);
        // If either lookup finds nothing, the label shows the explanation without the line about
        // the skill.
        if (const int* skill = skills.m_dicTextData_Specific_SKillInfo_New.Find(gift))
            if (const _TextData_SKillInfo_New* row = skills.GetBasicSkillData(*skill))
                text += "\n" + row->Skill_Name + ": " + WithoutEmptyDecimals(row->Get_SkillEffect());
        label->SetText(text);
    };
    explain(_Text_Chensin_Explain, "UI.JobSelect.Low_3st_ExplainMsg_0", enum_Specific_Skill::_3Low_Chunshin);
    explain(_Text_ghost_Explain, "UI.JobSelect.Low_3st_ExplainMsg_1", enum_Specific_Skill::_3Low_Ghishin);
    bInit = true;
}

static bool IsWay(int index) {
    return index == 0 || index == 1;
}
void UICon_ConfirmWin_Low_3st_JobSelect::ClickWarp(int index) {
    // Any other index closes the dialog without calling the callback.
    if (!IsWay(index)) return Close();
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn,
                                          {this, [this, index](bool confirm) { ClickConfirm(confirm, index); }},
                                          Words(fmt::format("UI.JobSelect.Low_3st_CheckMsg_{}", index)));
}

// A no is reported too, with the way that was asked about.
void UICon_ConfirmWin_Low_3st_JobSelect::ClickConfirm(bool IsOn, int i32SelectIndex) {
    if (IsOn && !IsWay(i32SelectIndex)) return ToastWords("UI.SELECT.JOB.MSG.1");
    if (const Dele_UICon_ConfirmWin_SelectJob receive = _Dele_To_Return) receive(IsOn, i32SelectIndex);
    if (IsOn) Close(); // the choice can't be sent twice
}
void UICon_ConfirmWin_Low_3st_JobSelect::Close() {
    StopAllRoutines();
    UICon::Close();
}
