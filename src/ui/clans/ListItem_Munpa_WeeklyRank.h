// What one member has done for the clan this week.
#pragma once

#include "ui/framework/ListItem.h"

class Image;
class Text;
struct MunpaMemberData;

class ListItem_Munpa_WeeklyRank : public ListItem {
public:
    void Set(int rank, const MunpaMemberData& member);

    Ref<SceneObject> OwnGround;
    Ref<Text> Text_Munpa_Rank;
    Ref<Image> Image_Member_Mark;
    Ref<Text> Text_Member_Class, Text_Member_Name, Text_Member_TitleName, Text_Member_WContribute;
};
