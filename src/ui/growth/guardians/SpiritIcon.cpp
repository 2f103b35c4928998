/*
 * Draws the picture of a guardian or transform, and for guardians also that of an item. SetIcon of
 * either class goes through Show, which looks the index up and passes the grade and the awakening
 * step on to SetGradeBg and SetAwakenImage. The picture and the remembered index belong to the
 * derived classes; the shared code reaches them through Portrait and ShownIndex. SuhoIcon also
 * keeps a state, because its one index can mean a guardian or an item.
 */
#include "ui/growth/guardians/SpiritIcon.h"

#include "engine/TextTools.h"
#include "engine/template/Optional.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/world/Animator.h"
#include "game/texts/TextColours.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/SimpleNamingCon.h"
#include "ui/growth/guardians/Spirits.h"
#include "ui/items/GradeGlow.h"

COMPONENT(SpiritIcon, Component, FIELDS(Image_GradeBg, Image_Rank, text_Name, _AwakenImage_Arr, InUse),
          ACTIONS(ClickItemIcon))
// Our layouts show a frame of the grade instead of marks. Few show a name, or which one is in use.
OPTIONAL(SpiritIcon, Image_Rank, text_Name, InUse)
COMPONENT(SuhoIcon, SpiritIcon, FIELDS(Image_SinSu, ClassAniController), ACTIONS(SetAsItemIcon))
OPTIONAL(SuhoIcon, ClassAniController, SetAsItemIcon)
COMPONENT(TransformIcon, SpiritIcon, FIELDS(Image_Transform), ACTIONS())

SuhoIcon::SuhoIcon() : SpiritIcon(Spirits::Guardians()) {}
TransformIcon::TransformIcon() : SpiritIcon(Spirits::Transforms()) {}

void SpiritIcon::Created() {
    for (int i = 0; i < Image_Rank.Count(); ++i) Image_Rank[i]->SetSprite(All.Art(i == 0 ? "Grade_01" : "WhiteBox"));
}

bool SpiritIcon::Show(int id) {
    Object().SetActive(true);
    const auto spirit = All.Find(id);
    ShowPart(Portrait(), spirit.has_value());
    if (!spirit) return false;
    // An unknown index has returned before this, so the last known one stays remembered.
    ShownIndex() = id;
    Portrait()->SetSprite(All.Portrait(*spirit));
    if (text_Name) text_Name->SetText(ProcessText(spirit->Name));
    SetGradeBg(spirit->ShownGrade());
    const auto held = All.Held(spirit->Index);
    // One that the player doesn't hold counts as step 0 and shows no stars.
    SetAwakenImage(held ? held->Step : 0);
    ShowPart(InUse, id == All.InUse());
    return true;
}
void SpiritIcon::SetSpareIcon(int id) {
    // SetIcon sets the mark again for the one in use, so it must run before the mark is hidden.
    SetIcon(id);
    ShowPart(InUse, false);
}

void SpiritIcon::SetGradeBg(int _Rank) {
    if (_Rank < 0) return;
    // Grade 3 takes the sprite Grade_03. In a layout with marks the frame is hidden, and only the
    // mark at place 2 is shown.
    Image_GradeBg->SetSprite(All.Art(fmt::format("Grade_{:02}", _Rank)));
    ShowPart(Image_GradeBg, Image_Rank.Empty());
    for (int i = 0; i < Image_Rank.Count(); ++i) {
        SceneObject& mark = Image_Rank[i]->Object();
        // Each mark behind the first one lies in a frame of its own, which is shown with it.
        ShowPart(i == 0 ? Ref<SceneObject>(&mark) : mark.Parent(), i == _Rank - 1);
    }
}

// Step 2 shows the stars at places 0 and 1 and hides the others.
void SpiritIcon::SetAwakenImage(int iAwakenStep) {
    for (int i = 0; i < _AwakenImage_Arr.Count(); ++i) ShowPart(_AwakenImage_Arr[i], i < iAwakenStep);
}

// The state of a SuhoIcon stays as it was, but with the index at 0 Guardian gives 0 in any state.
void SpiritIcon::InitIcon() {
    ShownIndex() = 0;
    ShowPart(Portrait(), false);
    if (Portrait()) Portrait()->SetSprite(nullptr);
}

void SpiritIcon::ClickItemIcon() {
    if (!IsShown(Portrait())) return;
    const Ref<SceneObject> holder = Object().Parent();
    if (const Ref<Button> button = holder ? holder->GetComponent<Button>() : nullptr) return button->Click();
    // An item's index means nothing among the guardians, so an item without a button shows no
    // name.
    const auto spirit = IsItem() ? std::nullopt : All.Find(ShownIndex());
    const Ref<SimpleNamingCon> tag = UIManager::instance->SimpleNamingCon_;
    if (!spirit || !tag) return;
    tag->ShowName(&Object(), &Portrait()->Object(), InGradeColor(spirit->Grade, spirit->Name),
                  TextData_ItemInfo::GetClassBgName(spirit->Grade));
}

std::string SpiritIcon::ProcessText(const std::string& text) {
    return NameInLines(text, 7);
}

// --- Guardians

void SuhoIcon::SetIcon(int id) {
    // For an unknown index SinSuID keeps its old value; it is the state None that makes Guardian
    // give 0 then.
    _eState = Show(id) ? SuhoIcon_e_State::Suho : SuhoIcon_e_State::None;
}

void SuhoIcon::SetIcon_Null() {
    ShowPart(Image_SinSu, false);
    _eState = SuhoIcon_e_State::None;
    SetGradeBg(-1);
}

void SuhoIcon::SetAsItemIcon(int id) {
    const _TextData_ItemInfo_New* item = TextDataHolder::GetTextData_ItemInfo().Find(id);
    Object().SetActive(true);
    if (!item) return SetIcon_Null();
    SinSuID = id;
    _eState = SuhoIcon_e_State::Item;
    ShowPart(Image_SinSu, true);
    Image_SinSu->SetSprite(UIManager::instance->GetSprite(item->strItem_Sprite, AtlasType::BundleSinsu));
    // Rank 0 is passed on as -1, so the frame keeps its last sprite and no Grade_00 is asked for.
    SetGradeBg(item->iItem_ItemRank == 0 ? -1 : item->iItem_ItemRank);
}

void SuhoIcon::SetGradeBg(int _Rank) {
    // The animator hears of a negative rank too, while the shared part returns at once for it.
    MoveGradeFrame(ClassAniController, _Rank);
    SpiritIcon::SetGradeBg(_Rank);
}

int SuhoIcon::Guardian() const {
    return EState() == SuhoIcon_e_State::Suho ? SinSuID : 0;
}

// --- Transforms

void TransformIcon::SetIcon(int id) {
    Show(id);
}
