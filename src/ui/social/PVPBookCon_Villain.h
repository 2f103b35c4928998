// The list of wanted villains, and the way to those who are online.
#pragma once

#include "requests/Freshness.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class Image;
class InfinitScroll;
class Text;
struct VillainData;

class ListItem_Villain : public ListItem {
public:
    void Set(const std::shared_ptr<VillainData>& VillainRecord);
    void Set(); // the player himself
    void ClickTracked();

    Ref<Text> Text_Rank, Text_Job, Text_Name, Text_Munpa, Text_Login;
    Ref<Image> Tracked_Button;
    Ref<SceneObject> OwnGround;

private:
    void ShowWho(const std::string& name, bool isThere, uint32_t logout);

    std::shared_ptr<VillainData> _VillainRecord;
};

class PVPBookCon_Villain : public UICon {
public:
    void Open() override;
    void ReceiveList(); // the list has come, or won't come
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    Ref<ListItem_Villain> _MyInfo;
    Ref<InfinitScroll> _infinitScroll;
    Ref<SceneObject> _Obj_ListNone, _LodingObject; // _LodingObject: shown while the list is awaited

    Freshness VillainListRequestTime{30};

private:
    void RequestList();
    void UpdateList();
};
