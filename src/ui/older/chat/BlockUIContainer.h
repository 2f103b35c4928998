// The list of blocked players in the older chat window. A menu unblocks the chosen one.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class ListItem_BlockUser;
class Text;

class BlockUIContainer : public Component {
public:
    void OpenBlockUserList();
    void SetBlockList();
    void SelectedBlockUser(const Ref<::ListItem_BlockUser>& row); // opens the menu for that player
    void SetSelected(const Ref<SceneObject>& row);                // row: null hides the mark
    void BlockNameClickedConClose();
    void ClickBlockRelease(); // unblocks the chosen player

    Ref<SceneObject> Image_Selected, RectTransform_Block;
    List<Ref<::ListItem_BlockUser>> ListItem_BlockUser;
    Ref<SceneObject> BlockNameClickedCon;
    Ref<Text> Text_BlockCnt;
    std::string ClickedBlockUserName;

    BlockUIContainer() : Component(Steps::None) {}
};

class ListItem_BlockUser : public Component {
public:
    void ClickBg();

    Ref<Image> Image_JobIcon;
    Ref<Text> Text_Name;
    std::string Name; // the blocked player

    ListItem_BlockUser() : Component(Steps::None) {}
};
