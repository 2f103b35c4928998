// A row for a clan, or for a member of a clan: it has a part for each, and the page that fills the row shows the right
// one.
#pragma once

#include "ui/framework/ListItem.h"

class Image;
class Text;

class ListItem_Munpa : public ListItem {
public:
    // --- A clan
    void ClickInfo(); // shows the clan's introduction
    void ClickMunpaBtn();

    uint32_t uUnique = 0;                 // the number of the clan
    Ref<SceneObject> MunpaCon, OwnGround; // OwnGround marks the player's own clan
    Ref<Image> Image_RankBg;
    Ref<Text> Text_Rank;
    Ref<Image> Image_MunpaMark, Image_MunpaMarkBg;
    Ref<Text> Text_MunpaLv, Text_MunpaName, Text_MunpaMasterName, Text_MunpaMemberCnt, Text_MunpaExp, Text_MunpaIntro;
    Ref<Image> Button_Type1_Munpa;
    Ref<Text> Text_BtnText;
    Ref<Text> Text_Alliance; // shown in place of the button: whether the clan is an ally or an enemy

    // --- A member
    void ClickMember();
    void ClickMemberFriend();
    void ClickMemberClass();
    void ClickMemberExile();

    uint32_t Member = 0; // his number
    Ref<SceneObject> MemberCon;
    Ref<Image> Image_MemberJob;
    Ref<Text> Text_MemberName, Text_MemberClass, Text_MemberContribute, Text_MemberLocation, Text_MemberAttend;
    Ref<Image> Button_Type1_Friend, Button_Type1_Class, Button_Type1_Exile;
};
