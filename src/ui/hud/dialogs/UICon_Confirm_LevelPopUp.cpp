/*
 * Fills the announcement from its table row and remembers which window it announces. Close hands
 * that window to the main screen's button, while ClickFunction opens it directly.
 */
#include "ui/hud/dialogs/UICon_Confirm_LevelPopUp.h"

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_LevelPopUp.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"

COMPONENT(UICon_Confirm_LevelPopUp, UICon, FIELDS(Text_Title, Text_Name, _Image_Main), ACTIONS(ClickFunction))

void UICon_Confirm_LevelPopUp::Open(int iIndex) {
    const _TextData_LevelPopUp* row = TextDataHolder::GetTextData_LevelPopUp().m_dicTextData_LevelPopUp.Get(iIndex);
    if (!row) return;
    // Must run before _iOpenUI_Index changes, because Close offers the window that this field
    // names.
    if (Object().ActiveSelf()) Close(); // closes the announcement before this one
    _iOpenUI_Index = row->iOpenUI_Index;
    Open();
    if (!Object().ActiveSelf()) return LeaveOnButton(); // the screen saves the battery
    Text_Name->SetText(row->strContent_Name);
    _Image_Main->SetSprite(UIManager::instance->GetSprite(row->strImage_Name, AtlasType::BundleUIAtlas));
}
void UICon_Confirm_LevelPopUp::ClickFunction() {
    // UICon::Close skips this class's own Close, so the button doesn't offer a window that the
    // player is just opening.
    UICon::Close();
    UIManager::instance->UIOpen(enum_UICon{_iOpenUI_Index});
}
void UICon_Confirm_LevelPopUp::Close() {
    UICon::Close();
    LeaveOnButton();
}
void UICon_Confirm_LevelPopUp::LeaveOnButton() {
    if (const Ref<BaseScreenUI> screen = MainScreen()) screen->OfferContent(_iOpenUI_Index);
}
