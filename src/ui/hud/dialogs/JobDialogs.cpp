#include "ui/hud/dialogs/JobDialogs.h"

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "ui/framework/UIManager.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(UICon_ConfirmWin_Low_3st_JobSelect, UICon,
          FIELDS(_Text_Chensin_Explain, _Text_ghost_Explain, _Image_Cheonshin_Man, _Image_Cheonshin_WoMan,
                 _Image_Ghishin_Man, _Image_Ghinshin_WoMan, _Image_Chenshin_Bg, _Image_ghost_Bg),
          ACTIONS(ClickCharacter, ClickWarp))

void UICon_ConfirmWin_Low_3st_JobSelect::OpenSound() {
    if (GameMain::Instance) Play_Sound("Sound_UI_Open");
}

void UICon_ConfirmWin_Low_3st_JobSelect::ShowPictures(bool on) {
    if (!UIManager::instance) return;
    auto show = [on](const Ref<Image>& image, const char* sprite, AtlasType atlas) {
        if (!image) return;
        image->SetSprite(on ? UIManager::instance->GetSprite(sprite, atlas) : nullptr);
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
    if (!bInit) Init();
    UIManager::instance->Select_ListItem(nullptr);
    SeletedItem = -1;
}

void UICon_ConfirmWin_Low_3st_JobSelect::Init() {
    const TextData_SKillInfo& skills = TextDataHolder::GetTextData_SKillInfo();
    // What the way is, and the skill that comes with it.
    auto explain = [&](const Ref<Text>& label, const char* key, enum_Specific_Skill gift) {
        std::string text = GameMain::GetTranslationFile(key);
        if (!text.empty()) text += "\n";
        if (const int* skill = skills.m_dicTextData_Specific_SKillInfo_New.Find(gift))
            if (const _TextData_SKillInfo_New* row = skills.GetBasicSkillData(*skill, -1)) text += row->Skill_Explain;
        label->SetText(text);
    };
    explain(_Text_Chensin_Explain, "UI.JobSelect.Low_3st_ExplainMsg_0", enum_Specific_Skill::_3Low_Chunshin);
    explain(_Text_ghost_Explain, "UI.JobSelect.Low_3st_ExplainMsg_1", enum_Specific_Skill::_3Low_Ghishin);
    bInit = true;
}

void UICon_ConfirmWin_Low_3st_JobSelect::ClickWarp(int index) {
    SeletedItem = index;
    if (index != 0 && index != 1) return Close();
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::TwoBtn,
        [window = Ref<UICon_ConfirmWin_Low_3st_JobSelect>(this), index](bool confirm, auto&&...) {
            window->ClickConfirm(confirm, index);
        },
        GameMain::GetTranslationFile(fmt::format("UI.JobSelect.Low_3st_CheckMsg_{}", index)), "", "");
}

void UICon_ConfirmWin_Low_3st_JobSelect::ClickConfirm(bool IsOn, int i32SelectIndex) {
    if (IsOn && (i32SelectIndex < 0 || i32SelectIndex > 2)) return ToastWords("UI.SELECT.JOB.MSG.1");
    if (const Delegate_CharacterChosen receive = _Dele_To_Return) receive(IsOn, i32SelectIndex);
    if (IsOn) Close(); // it could be sent twice
}
void UICon_ConfirmWin_Low_3st_JobSelect::Close() {
    StopAllRoutines();
    UICon::Close();
}
