/*
 * Turns a stone's id into its picture and the background of its grade, and runs the rows and board
 * places that hold such an icon. EightStoneRow finds the table row, Show puts a sprite on an
 * image, and ShowMoving brings up the animated background. A press on a row goes on to the list
 * control of the open UICon_EightStone window.
 */
#include "ui/stones/EightStoneIcon.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/world/Animator.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_EightStoneInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/items/GradeGlow.h"
#include "ui/stones/Control_EightStoneInfo_Combine.h"
#include "ui/stones/UICon_EightStone.h"

COMPONENT(EightStoneIcon, Component, FIELDS(Image_EightStone, Image_GradeBack, ClassAniController), ACTIONS())
COMPONENT(ListItem_EightStone, ListItem,
          FIELDS(OpenType, Icon, Text_Cnt, Text_Name, Image_NameBG, iEquip, Filter,
                 _obj_Badge_Parent_ListItem_EightStone, ES_Effcts),
          ACTIONS(ClickListItem))

const _TextData_EightStoneInfo* EightStoneRow(int stone) {
    return TextDataHolder::GetTextData_EightStoneInfo().m_dicTextData_EightStoneInfo.Get(stone);
}
// The sprite is set before the image is shown, so a reused image doesn't appear with its former
// picture.
static void Show(const Ref<Image>& image, const std::string& sprite) {
    if (!image) return;
    image->SetSprite(UIManager::instance->GetSprite(sprite, AtlasType::BundleIconAtlas));
    ShowPart(image, true);
}

void EightStoneIcon::InitIcon() {
    ShowPart(Image_EightStone, false);
    if (Image_EightStone) Image_EightStone->SetSprite(nullptr);
    ShowPart(ClassAniController, false);
}
void EightStoneIcon::SetIcon(int id) {
    const auto* row = EightStoneRow(id);
    // Icons are reused, so the moving background goes off first; only ShowMoving brings it back.
    ShowPart(ClassAniController, false);
    if (!row) return ShowPart(Image_EightStone, false);
    Show(Image_EightStone, row->strES_Icon);
    // From Rare upwards the moving background is used and Image_GradeBack is left as it was; lower
    // grades set Image_GradeBack alone.
    if (row->iES_Grade >= ToInt(enum_ItemRank_Harvolen::Rare)) return ShowMoving(row->iES_Grade);
    Show(Image_GradeBack, TextData_ItemInfo::GetBackGround_SpriteString_Rank(row->iES_Grade));
}
void EightStoneIcon::ShowMoving(int grade) {
    if (!ClassAniController) return;
    Show(ClassAniController->GetComponent<Image>(), TextData_ItemInfo::GetBackGround_SpriteString_Rank(grade));
    MoveGradeFrame(ClassAniController, grade);
}
void EightStoneIcon::SetRedrawIcon(int _IconID) {
    const auto* row = EightStoneRow(_IconID);
    ShowPart(ClassAniController, false);
    // Unlike SetIcon, an unknown id leaves the stone's picture as it is. Grade 0 gets no moving
    // background.
    if (!row) return;
    Show(Image_EightStone, row->strES_Icon);
    if (row->iES_Grade != 0) ShowMoving(row->iES_Grade);
}

void ListItem_EightStone::ListItemClear() {
    WriteText(Text_Cnt, "");
    WriteText(Text_Name, "");
    if (Image_NameBG) Image_NameBG->SetSprite(nullptr);
    Icon->InitIcon();
    Arr = -1;
    EquipActive(false);
    // The whole row is switched off, so whoever fills it again must also activate it.
    Object().SetActive(false);
}
void ListItem_EightStone::EquipActive(bool bActive) {
    ShowPart(iEquip, bActive);
}
void ListItem_EightStone::FilterActive(bool bActive) {
    ShowPart(Filter, bActive);
    // Dimming also hides the badge, but ending it doesn't bring the badge back; that is left to
    // the caller.
    if (bActive) ShowPart(_obj_Badge_Parent_ListItem_EightStone, false);
}
// Effect doesn't keep one order of colours: black comes first for Equipped, white for the other
// two. The value therefore can't be computed from the deed; Released on the black board is 3,
// Chosen on it is 5.
ListItem_EightStone::Effect ListItem_EightStone::EffectOf(Deed deed, bool isBlack) {
    switch (deed) {
    case Deed::Equipped: return isBlack ? EquippedBlack : EquippedWhite;
    case Deed::Released: return isBlack ? ReleasedBlack : ReleasedWhite;
    default: return isBlack ? ChosenBlack : ChosenWhite;
    }
}
void ListItem_EightStone::EffOn(int index) {
    // Everything goes off even if the index has no effect, so such an index simply clears the row.
    AllEffOff();
    if (ES_Effcts.Has(index)) ShowPart(ES_Effcts[index], true);
}
void ListItem_EightStone::EffOff(int index) {
    if (ES_Effcts.Has(index)) ShowPart(ES_Effcts[index], false);
}
void ListItem_EightStone::AllEffOff() {
    for (int i = 0; i < ES_Effcts.Count(); ++i) EffOff(i);
}
void ListItem_EightStone::ClickListItem() {
    const auto window = UIManager::instance->Find<UICon_EightStone>(enum_UICon::UICon_EightStone);
    if (!window || window->ListCon->IsLocked()) return;
    // With OpenType the mark is taken away from whichever row had it, yet the press still reaches
    // the list control.
    UIManager::instance->Select_ListItemT(OpenType ? nullptr : Ref<SceneObject>(&Object()), FrameLies::Above);
    window->ListCon->ClickListItem(this);
}
