#include "ui/hud/dialogs/UICon_Confirm_LevelPopUp.h"

#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Text.h"
#include "tables/PictureOfRow.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_LevelPopUp.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "world/control/Fighting.h"

COMPONENT(UICon_Confirm_LevelPopUp, UICon, FIELDS(Text_Title, Text_Name, _Image_Main), ACTIONS(ClickFunction))

// True while the player fights, types, or has a window open that he shouldn't be disturbed in.
static bool IsBusy() {
    const auto shows = [](enum_UICon kind) { return UIManager::instance->IsUIConActive(kind); };
    return IsFightingOrHunting() || InputField::Focused() || shows(enum_UICon::UICon_Chat) ||
           shows(enum_UICon::UICon_Confirm_Reward) || shows(enum_UICon::UICon_Control_Coop_FieldBoss);
}
void UICon_Confirm_LevelPopUp::Open(int iIndex) {
    const _TextData_LevelPopUp* row = TextDataHolder::GetTextData_LevelPopUp().m_dicTextData_LevelPopUp.Get(iIndex);
    if (!row) return;
    if (Object().ActiveSelf()) Close(); // closes the announcement before this one
    _iOpenUI_Index = row->iOpenUI_Index;
    if (!IsBusy()) Open();
    if (!Object().ActiveSelf()) return LeaveOnButton(); // the player is busy, or the screen saves the battery
    Text_Name->SetText(row->strContent_Name);
    _Image_Main->SetSprite(
        UIManager::instance->GetSprite(PictureOfDungeon(row->strImage_Name, row->iDungeon), AtlasType::BundleUIAtlas));
}
void UICon_Confirm_LevelPopUp::ClickFunction() {
    UICon::Close();
    BaseScreenUI::OpenContent(_iOpenUI_Index);
}
void UICon_Confirm_LevelPopUp::Close() {
    UICon::Close();
    LeaveOnButton();
}
void UICon_Confirm_LevelPopUp::LeaveOnButton() {
    if (const Ref<BaseScreenUI> screen = MainScreen()) screen->OfferContent(_iOpenUI_Index);
}
