// The page of the castles' window about the armies of servers: members, who wants to join, and what they did.
#pragma once

#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class Image;
class InfinitScroll;
class Text;
struct MercenaryRecord;
struct MercenaryUserData;

class ListItem_MercenaryAccept : public ListItem {
public:
    void SetListItem(const MercenaryUserData& data, bool bBtn); // with buttons for who leads the army, if he applies
    void SetListItem(const MercenaryRecord& data, int iType);   // enum_MercenaryMenu
    void ClickOk();
    void ClickCancel();

    List<Ref<SceneObject>> _Category;
    List<Ref<Text>> _Text_Category;
    Ref<SceneObject> _ButtonCon;
    int _iUser_Unique = 0;

private:
    void Show(const List<std::string>& columns);
};

class MercenaryCon : public UICon {
public:
    void Open() override;
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void SetMercenaryDataList(int type); // enum_MercenaryMenu; after the server has told
    void ClickSubTab(int iSubTab);       // asks for that list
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
