// The window in which a clan manages its training centre: the price and the description, the grade and the stats, and
// the money. Only the clan's master can change something; the other members can only look.
#pragma once

#include "protocol/enums/GrowthActions.h"
#include "ui/framework/UICon.h"

class ManageCon_Level;
class ManageCon_Storage;
class ManageCon_Use;
class Text;

class Control_Training_Manage : public UICon {
public:
    using UICon::Open;
    void Open(int _Int32TID); // TID: the number of a centre
    void ClickTab(int _Int32Tab);
    void UpdateManage() { ClickTab(Int32_CurTab); }
    void ManageInfoUpdate();        // asks the server for the details again
    static bool CheckPermissions(); // whether the player is that master
    void Send(CentreSetting what, int64_t value) const;

    List<Ref<Text>> Text_MainTab;
    List<Ref<SceneObject>> Img_selected; // marks on the tabs
    Ref<::ManageCon_Use> ManageCon_Use;
    Ref<::ManageCon_Level> ManageCon_Level;
    Ref<::ManageCon_Storage> ManageCon_Storage;
    int Int32_ManageTID = 0, Int32_CurTab = 0;
};
