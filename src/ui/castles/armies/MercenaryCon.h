// The page for the armies of servers in the window for castles: the members, the applicants, and what the members have
// done.
#pragma once

#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class Image;
class InfinitScroll;
class Text;
struct MercenaryRecord;
struct MercenaryUserData;
enum class enum_MercenaryMenu : int32_t;

class ListItem_MercenaryAccept : public ListItem {
public:
    // bBtn: with buttons for accepting and refusing, which the leader of the army sees beside applicants
    void SetListItem(const MercenaryUserData& data, bool bBtn);
    // list: UserRank shows the names of the player and his clan, UserRecord the day and the player's name
    void SetListItem(const MercenaryRecord& data, enum_MercenaryMenu list);
    void ClickOk();
    void ClickCancel();

    List<Ref<SceneObject>> _Category;
    List<Ref<Text>> _Text_Category;
    Ref<SceneObject> OwnGround, _ButtonCon;
    int _iUser_Unique = 0;

private:
    void Show(const List<std::string>& columns);
};

class MercenaryCon : public UICon {
public:
    void Open() override;
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void SetMercenaryDataList(int type); // fills the list of that enum_MercenaryMenu when the server has sent it
    void ClickSubTab(int iSubTab);       // asks the server for that list
    void ClickAccessionAllOK();

    List<Ref<SceneObject>> _SubTab, _SubTab_Selected;
    List<Ref<Text>> _Text_SubTab, _Text_Category;
    Ref<Text> _Text_MercenaryCount, _Text_MercenaryMessage;
    Ref<Image> _Button_MercenaryAllOK;
    Ref<Text> _Text_BtnAllOK;
    Ref<InfinitScroll> _Scroll;
    Ref<Text> _Text_NoneList;
    int _iSubTabType = 0;

protected:
    void Created() override;

private:
    void ShowCount(const char* key, int count, int most);
};
