// A line in the chat window: the author and the time, below them the text with its link.
#pragma once

#include "ui/framework/ListItem.h"

class Image;
class Text;

class ListItem_Chat : public ListItem {
public:
    void ClickListItem() override; // opens the popup for the author; lines of the system have no author
    void SetVillain(bool IsVillain);
    void SetChat(const std::string& text, bool hasLink);
    void SetHeight(float height);
    void ClickHrf(const std::string& Key);

    Ref<Text> Text_CharName, Text_Chat, Text_Time;
    Ref<Image> Image_ChatBG;
    Ref<SceneObject> _VillainMake;
};
