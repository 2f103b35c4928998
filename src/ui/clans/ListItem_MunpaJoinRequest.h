// Somebody who wants to join the clan. Its source is MunpaManagementCon.cpp.
#pragma once

#include "ui/framework/ListItem.h"

class Image;
class Text;

class ListItem_MunpaJoinRequest : public ListItem {
public:
    enum Answer { LetIn, Refuse };
    void ClickConfirmOrCancel(Answer answer);

    uint32_t uUnique = 0;

    Ref<Image> Img_UserJob;
    Ref<Text> Text_UserLevel, Text_Member_Name, Text_Member_JoinMsg;
};
