// A line in the chat window: the author and the time, below them the text with its link.
#pragma once

#include "ui/framework/ListItem.h"

class Image;
class Text;

class ListItem_Chat : public ListItem {
public:
    void ClickListItem() override; // opens the popup for the author; lines of the system have no author
    void SetVillain(bool IsVillain);
    // For layouts with the author's picture: without it the name and the text's ground take its room.
    void CharImageOnOff(bool IsOn);
    void SetChat(const std::string& text, bool hasLink);
    void SetHeight(float height);
    void ClickHrf(const std::string& Key);

    Ref<Text> Text_CharName, Text_Chat, Text_Time;
    Ref<Image> Image_ChatBG;
    Ref<SceneObject> _VillainMake;
    float _f_ImageBg_Width = 0; // the room of the author's picture

private:
    bool hasPicture = true;
};
