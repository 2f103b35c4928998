// A row with a mission: its goal, the progress, the reward, and the button to take the reward.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/ListItem.h"

class Image;
class ItemIcon_New;
class Text;

class ListItem_Mission : public ListItem {
public:
    void SetListItem(int MissionIndex);
    void Click_Reward();

    Ref<Image> Image_ListItem_Progress;
    Ref<Text> _Text_ListItem_Title, _Text_ListItem_Goal, _Text_ListItem_CurProgress;
    List<Ref<ItemIcon_New>> ListItem_ItemIcons; // each lies in a box, which is shown and hidden with it
    Ref<Image> _Image_ListItem_Button;
    Ref<Text> _Text_ListItem_Button;
};
