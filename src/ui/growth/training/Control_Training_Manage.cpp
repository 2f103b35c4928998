/*
 * Shows one of three pages for a single centre and passes their changes to the server. Open stores
 * the number of the centre before it picks the first tab, because ClickTab hands that number to
 * the page it shows. The pages ask CheckPermissions before they let the player act, and use Send
 * for settings that fit into one number.
 */
#include "ui/growth/training/Control_Training_Manage.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/rules/ClanStanding.h"
#include "requests/NetworkMain.h"
#include "tables/growth/TextData_TrainingCenter.h"
#include "ui/framework/Tabs.h"
#include "ui/growth/training/ManageCon_Level.h"
#include "ui/growth/training/ManageCon_Storage.h"
#include "ui/growth/training/ManageCon_Use.h"
#include "ui/growth/training/TrainingCentres.h"

COMPONENT(Control_Training_Manage, UICon,
          FIELDS(Text_MainTab, Img_selected, ManageCon_Use, ManageCon_Level, ManageCon_Storage), ACTIONS(ClickTab))

void Control_Training_Manage::Open(int _Int32TID) {
    UICon::Open();
    Int32_ManageTID = _Int32TID;
    ClickTab(0);
}

void Control_Training_Manage::ClickTab(int _Int32Tab) {
    enum { Use, Level, Storage };
    PaintTabs(Text_MainTab, Img_selected, _Int32Tab);
    Int32_CurTab = _Int32Tab;
    ShowPart(ManageCon_Use, _Int32Tab == Use);
    ShowPart(ManageCon_Level, _Int32Tab == Level);
    ShowPart(ManageCon_Storage, _Int32Tab == Storage);
    // Only the page in view is filled. UpdateManage repeats the current tab, so it refreshes that
    // page alone, and the others are filled when their tab is picked.
    if (_Int32Tab == Use) ManageCon_Use->SetManage_Use(Int32_ManageTID);
    if (_Int32Tab == Level) ManageCon_Level->SetManage_Level(Int32_ManageTID);
    if (_Int32Tab == Storage) ManageCon_Storage->SetManage_Storage(Int32_ManageTID);
}

bool Control_Training_Manage::CheckPermissions() {
    return TrainingCentres::Told().Boolean_Training_Owners && IsClanMaster();
}
void Control_Training_Manage::ManageInfoUpdate() {
    Game().networkMain->Training_Detail(Int32_ManageTID);
}
void Control_Training_Manage::Send(CentreSetting what, int64_t value) const {
    Game().networkMain->Training_Setting(static_cast<int>(what), value, Int32_ManageTID);
}
