// The members of the clan, in its window: who they are, what they gave, when they were last there, and what their
// leaders can do with them. The members themselves are kept by the game's state.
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

class MemberListCon : public UICon {
public:
    void Open() override;
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    // --- Answers of the server
    void SetMunpaMemberListData(); // the state has them: shows them here, or in the ranking of the week
    void Update_CharContribute(uint32_t charUnique, uint32_t newContribute, uint32_t newWeekContribute);
    void SetWeeklyReward(uint32_t CurArchivement); // what the clan has reached
    void ShowChanges();                            // the same members; the list stays where it stands
    void ClassChangeResult();
    void MsgSetResult();
    void ExileResult();
    void RequestResult(int /*result*/) {} // who was let in comes with the next list

    // --- Sorting; another press turns the order around
    void OnClickClassSortButton();
    void OnClickContributeSortButton();
    void OnClickAttendSortButton();

    // --- What can be done with members (MemberListCon_Tools.cpp)
    void ClickMemberFriend(uint32_t unique);
    void ClassChangeOpen(uint32_t unique);
    void ClassChange(MunpaMemberClass changeClass); // was chosen for that member
    void MemberExile(uint32_t unique);
    void AddToolOpen(ListItem_Munpa& row);
    void AddToolClose();
    void ClickMsgSet(); // the player's own words to the others

    bool bNeed_MunpaContributeUpdate = true; // asks for the contributions when it is seen next

    Ref<::InfinitScroll> InfinitScroll;
    Ref<SceneObject> _Obj_ListNone;
    Ref<Text> _Text_ListNone;
    Ref<::Control_ClassChange> Control_ClassChange;
    Ref<Image> _ClassSortImage, _ContributeSortImage, _AttendSortImage;
    // --- What the clan gives its members when it has reached enough in a week
    Ref<Text> _Text_Contribute;
    Ref<Image> _Image_WeeklyReward_Archivement;
    List<Ref<ItemIcon_New>> itemIcon_WeeklyReward;
    List<Ref<SceneObject>> Obj_WeeklyReward_Check;
    List<Ref<RectTransform>> Rect_WeeklyReward; // each with its icon, on the bar
    List<Ref<Text>> Text_WeeklyReward_Need;

protected:
    void Enabled() override { bNeed_MunpaContributeUpdate = true; }

private:
    void SetList();
    void ShowRows();
    void SetMunpaMemberListItem(ListItem_Munpa& row, const MunpaMemberData& member);
    void ShowButtons(ListItem_Munpa& row, const MunpaMemberData& member);            // what can be done with him
    void ShowReward(int place, const _Textdata_Mupa_WeeklyReward& reward, int most); // over the bar that ends at most
    void ShowSorting(const Ref<Image>& arrow, bool isDescending);
    void SortBy(SortMode ascending, SortMode descending, const Ref<Image>& arrow);
    void SortMemberList(SortMode mode);

    List<uint32_t> list_Key;
    SortMode _curSortMode{};
    uint32_t ui32TempUnique = 0;    // whose rank the player changes
    MunpaMemberClass ChangeClass{}; // that the server was asked for
    bool isHandingOver = false;     // the clan; until the answer comes, nothing else can be done with members
    RowSelection<uint32_t> selection;
};
