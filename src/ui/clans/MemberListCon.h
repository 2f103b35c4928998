// The page of the clan's window with its members: their rank, their contribution and their last visit, and what the
// clan's leaders can do with them. The game's state keeps the members themselves.
#pragma once

#include "engine/Containers.h"
#include "protocol/Forward.h"
#include "ui/framework/RowSelection.h"
#include "ui/framework/UICon.h"

class Control_ClassChange;
class Image;
class InfinitScroll;
class ItemIcon_New;
class ListItem_Munpa;
class RectTransform;
class Text;
class _Textdata_Mupa_WeeklyReward;
struct MunpaMemberData;

// The order of the list of members, MemberListCon. A column's first press sorts by the first of its two values, and
// Attend begins with those who are online.
enum class SortMode : int32_t {
    None = 0,
    Class = 1,
    ClassDescend = 2,
    Contribute = 3,
    ContributeDescend = 4,
    Attend = 5,
    AttendDescend = 6
};

class MemberListCon : public UICon {
public:
    void Open() override;
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    // Asks who wants to join, which the management page shows. What only concerns members is hidden until the list
    // opens again.
    void SendMemberJoinRequest();

    // --- Answers of the server
    void SetMunpaMemberListData();                 // the member list has come
    void SetWeeklyReward(uint32_t CurArchivement); // CurArchivement: what the whole clan has contributed this week
    void ShowChanges();                            // redraws the same members without scrolling the list
    void ClassChangeResult();                      // the member has the new rank
    void MsgSetResult();                           // the player's message to the others was accepted
    void ExileResult();                            // the member was expelled

    // --- Sorting; a second press on the same button reverses the order
    void OnClickClassSortButton();
    void OnClickContributeSortButton();
    void OnClickAttendSortButton();

    // --- What the player can do with members (MemberListCon_Tools.cpp)
    void ClickMemberFriend(uint32_t unique);                         // asks the member to become a friend
    void ClassChangeOpen(uint32_t unique);                           // offers other ranks for him
    void ClassChange(uint32_t unique, MunpaMemberClass changeClass); // gives the member that rank
    void MemberExile(uint32_t unique);                               // asks first
    void AddToolOpen(ListItem_Munpa& row);                           // shows what else he can do with that member
    void AddToolClose();
    void ClickMsgSet(); // asks for the player's own message to the other members

    Ref<::InfinitScroll> InfinitScroll;
    Ref<SceneObject> _Obj_ListNone;
    Ref<SceneObject> TitleCon_Member, Button_Message; // the titles of the columns, and the button for the own message
    Ref<Text> _Text_ListNone;
    Ref<::Control_ClassChange> Control_ClassChange;
    Ref<Image> _ClassSortImage, _ContributeSortImage, _AttendSortImage;
    // --- The rewards of all members for what the clan contributes in a week
    Ref<Text> _Text_Contribute;
    Ref<Image> _Image_WeeklyReward_Archivement;
    List<Ref<ItemIcon_New>> itemIcon_WeeklyReward;
    List<Ref<SceneObject>> Obj_WeeklyReward_Check;
    List<Ref<RectTransform>> Rect_WeeklyReward; // the places of the rewards over the bar
    List<Ref<Text>> Text_WeeklyReward_Need;

private:
    void SetList();  // takes the members from the game's state, unsorted
    void ShowRows(); // shows list_Key from its beginning
    void SetMunpaMemberListItem(ListItem_Munpa& row, const MunpaMemberData& member);
    void ShowButtons(ListItem_Munpa& row, const MunpaMemberData& member); // the buttons for that member
    // most: the contribution at the right end of the bar.
    void ShowReward(int place, const _Textdata_Mupa_WeeklyReward& reward, int most);
    void ShowSorting(const Ref<Image>& arrow, bool isTurned); // arrow: of the column that sorts the list, or none
    // A column was pressed. first, again: the orders of its first press and of one more
    void SortBy(SortMode first, SortMode again, const Ref<Image>& arrow);
    void SortMemberList(SortMode mode);

    List<uint32_t> list_Key; // the members in the order in which they are shown
    SortMode _curSortMode{};
    // The player has asked to hand the clan over; until the answer comes, the buttons on members are grey.
    bool isHandingOver = false;
    RowSelection<uint32_t> selection;
};
