/*
 * Shows a monster chosen for automatic hunting, or an empty place, and lets the player fill or
 * clear it. The stored index decides both the look and the meaning of a press. Removing doesn't
 * change the row directly: once confirmed, it goes to the main screen's list, and then the tracker
 * is told to set its view again.
 */
#include "ui/quests/ListItem_TargetHuntInfo.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/texts/TextColours.h"
#include "protocol/enums/Interface.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/books/UICon_Book_NPC.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/TablePictures.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/quests/QuestTapCon.h"

COMPONENT(ListItem_TargetHuntInfo, Component,
          FIELDS(Button_TargetHuntInfo, Image_TargetHunt_Monster_Icon, Obj_Add_TargetHuntList_Image,
                 Obj_Delete_TargetHuntList_Image, Image_TargetHuntType_Elite, Image_TargetHuntType_FieldBoss),
          ACTIONS(OnClickTargetHuntInfo))

void ListItem_TargetHuntInfo::SetListItem_TargetHuntInfo(const _TextData_NPCInfo_New* monster) {
    iCurTargetHunt_NPCIndex = monster ? monster->iNPC_Index : 0;
    ShowNpcPicture(Image_TargetHunt_Monster_Icon, iCurTargetHunt_NPCIndex, AtlasType::BundleDogam, monster ? "0" : "+");
    // An empty place makes the picture transparent instead of switching it off; the image for
    // adding, shown below, takes over.
    SetIconAlpha(monster ? 1 : 0);
    ShowPart(Image_TargetHuntType_Elite, monster && monster->Type() == NpcType::Elite);
    ShowPart(Image_TargetHuntType_FieldBoss, monster && monster->Type() == NpcType::FieldBoss);
    ShowPart(Obj_Add_TargetHuntList_Image, !monster);
    ShowPart(Obj_Delete_TargetHuntList_Image, monster != nullptr);
}
void ListItem_TargetHuntInfo::SetIconAlpha(float alpha) {
    // Values outside 0 to 1 are cut off: 1.5 becomes 1, and -0.2 becomes 0.
    Image_TargetHunt_Monster_Icon->SetAlpha(std::clamp(alpha, 0.f, 1.f));
}

// Colours the name in the dialog by the monster's type; types other than these two are white.
static const char* ColourOf(NpcType kind) {
    switch (kind) {
    case NpcType::FieldBoss: return "#FF0000";
    case NpcType::Elite: return "#FF8900";
    default: return "#FFFFFF";
    }
}
// An index that the table lacks gives an empty name, so the question is still asked, just without
// one.
static std::string ColouredName(int index) {
    const auto* npc = TextDataHolder::GetTextData_NPCInfo().Find(index);
    return npc ? TextColours::RichTextColor(ColourOf(npc->Type()), npc->GetNPCName()) : "";
}
void ListItem_TargetHuntInfo::OnClickTargetHuntInfo() {
    if (!bIsTargetHuntVaild()) return UIManager::instance->UIOpen(enum_UICon::UICon_Book_NPC);
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::TwoBtn, {this, &ListItem_TargetHuntInfo::Confirm_RemoveTargetHunt},
        GameMain::GetTranslationFile("UI.BaseScreenUI.Search.TargetHunt.SelectCancel", "<MONSTER_NAME>",
                                     ColouredName(iCurTargetHunt_NPCIndex)));
}
void ListItem_TargetHuntInfo::Confirm_RemoveTargetHunt(bool confirm) {
    // The dialog reports both answers here, and a refusal changes nothing.
    if (!confirm) return;
    BaseScreenUI& screen = *UIManager::instance->BaseScreenUI_;
    // The monster has to leave the list before the view is set again.
    screen.TargetHunt_PlayerPrefs_UpdateIndex(iCurTargetHunt_NPCIndex, false);
    screen.questTapCon->SetTargetHuntView();
}
