#include "ui/clans/ListItem_Munpa.h"

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "ui/clans/MemberListCon.h"
#include "ui/clans/MunpaListCon.h"
#include "ui/clans/UICon_Munpa.h"

COMPONENT(ListItem_Munpa, ListItem,
          FIELDS(MunpaCon, OwnGround, Image_RankBg, Text_Rank, Image_MunpaMark, Image_MunpaMarkBg, Text_MunpaLv,
                 Text_MunpaName, Text_MunpaMasterName, Text_MunpaMemberCnt, Text_MunpaExp, Text_MunpaIntro,
                 Button_Type1_Munpa, Text_BtnText, Text_Alliance, MemberCon, Image_MemberJob, Text_MemberName,
                 Text_MemberClass, Text_MemberContribute, Text_MemberLocation, Text_MemberAttend, Button_Type1_Friend,
                 Button_Type1_Class, Button_Type1_Exile),
          ACTIONS(ClickInfo, ClickMunpaBtn, ClickMember, ClickMemberFriend, ClickMemberClass, ClickMemberExile))

void ListItem_Munpa::ClickInfo() {
    UICon_Munpa::Window().MunpaListCon->MunpaIntroView(uUnique);
}
void ListItem_Munpa::ClickMunpaBtn() {
    UICon_Munpa::Window().MunpaListCon->ClickMunpaBtn(uUnique);
}

void ListItem_Munpa::ClickMember() {
    UICon_Munpa::Window().MemberListCon->AddToolOpen(*this);
}
void ListItem_Munpa::ClickMemberFriend() {
    UICon_Munpa::Window().MemberListCon->ClickMemberFriend(Member);
}
void ListItem_Munpa::ClickMemberClass() {
    UICon_Munpa::Window().MemberListCon->ClassChangeOpen(Member);
}
void ListItem_Munpa::ClickMemberExile() {
    UICon_Munpa::Window().MemberListCon->MemberExile(Member);
}
