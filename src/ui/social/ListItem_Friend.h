// A row of the friend window. It has a panel for each of the window's lists, with the buttons of that list.
#pragma once

#include "protocol/enums/Social.h"
#include "ui/framework/ListItem.h"

class Image;
class Text;
struct FriendData_New;

class ListItem_Friend : public ListItem {
public:
    void ClickListItem() override; // opens the popup on the player
    void Set(enum_FriendType type, const FriendData_New& known, uint32_t unique);
    void NullTolistItem();
    // Such as "3시간 전" (three hours ago).
    static std::string GetLogoutPassedTime(uint32_t uLogoutTime);

    void ClickCancleRequest();
    void ClickAceept(bool Accept);
    void ClickBlockRelease();

    uint32_t uCUnique = 0; // 0: the row is empty
    std::string _CharName;

    Ref<Text> Text_Name;
    Ref<SceneObject> Obj_CurFriend, Obj_Request_Friend, Obj_Accept_Friend, Obj_Alert, Obj_Block;
    // Whether he is online, for friends and for players to watch.
    Ref<Text> Text_CurFriend_State, Text_Alert_State;
    Ref<Image> Image_CurFriend_StateImage, Image_Alert_StateImage;
    Ref<SceneObject> _obj_Badge_Parent_ListItem;

private:
    const Ref<SceneObject>& PanelOf(enum_FriendType type) const;
};
