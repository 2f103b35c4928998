// Somebody who wants to join the clan.
#pragma once

#include "ui/framework/ListItem.h"

class Image;
class Text;

class ListItem_MunpaJoinRequest : public ListItem {
public:
    void ClickConfirmOrCancel(int comfirm); // 0 lets him in

    uint32_t uUnique = 0;

    Ref<Image> Img_UserJob;
    Ref<Text> Text_UserLevel, Text_Member_Name, Text_Member_JoinMsg;
};
