// The monster book. The player hands in items that monsters drop. Each monster gives a reward once it has enough of
// them; each group gives one when the rewards of all its monsters are taken. The last tabs show the monsters of the
// seasons.
#pragma once

#include "engine/Containers.h"
#include "protocol/Forward.h"
#include "ui/books/Control_SeasonMonsterDogam.h"
#include "ui/framework/UICon.h"

class InfinitScroll;
class ListItem_MonsterCon;
class MonsterCollectInfoCon;
class MonsterGroupInfoCon;
class NpcBookCon;
class Text;
class _TextData_MonsterDogamInfo;

class UICon_Book_NPC : public UICon {
public:
    void Open() override;
    static void OpenPageThatGives(int item);
    void Close() override;

    // --- What is shown
    void ClickMainTab(int tab);
    void ButtonClickSubTab(int tab) { ClickSubTab(tab); } // tab: the place of the sub tab, from 0
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    // Lists the monsters of the present group, without those that are done if the player has ticked that.
    void SetListOption();
    void ClickMonsterIcon(const Ref<ListItem_MonsterCon>& monster);
    void ClickKillBook(); // shows the page with all kills
    // Whether automatic hunting prefers the monster, and the present tab shows such marks.
    bool IsHuntTarget(int npc) const;
    static bool HasHuntTargets(int mainTab);

    // --- News, which the state already has
    void CollectResult(const SP_MONSTER_DOGAM_INPUT& answer);  // items were handed in
    void ReceiveResult(const SP_MONSTER_DOGAM_REWARD& answer); // a reward was taken
    // Shows new counts of the season; curRankup: a group has a new grade.
    void SeasonMonsterUpdateRecieve(bool curRankup);
    void ShowPower();
    void ShowWhatIsDue(); // what the player can hand in or take now; called when the bag or the book has changed

    static bool CheckCollectionAble(int itemIdx); // whether the player can hand in such an item; locked ones he can't

    // One for each main tab. The mark for the selected one lies on its button.
    List<Ref<Text>> Text_MainTab;
    List<Ref<SceneObject>> Image_MainTabSelected, MainTab_Badge;
    // One for each group.
    List<Ref<SceneObject>> MainTab, SubTab_Badge, Image_SubTabSelected;
    List<Ref<Text>> Text_Area, Text_AreaProgress;

    Ref<::InfinitScroll> InfinitScroll;
    Ref<Text> Text_Power;
    Ref<MonsterCollectInfoCon> Go_InfoCon;
    Ref<MonsterGroupInfoCon> Go_StatCon;
    Ref<SceneObject> _CollectEff;
    Ref<Control_SeasonMonsterDogam> _SeasonDogam;
    Ref<NpcBookCon> KillBook;
    Ref<SceneObject> Badge_KillBook;

    int iMainTab = 0;
    int iSubTab = 0;                                            // the number of the group; its place is currentSubTab
    const _TextData_MonsterDogamInfo* CurrentMonster = nullptr; // the one that was chosen last
    List<_TextData_MonsterDogamInfo*> CurrentTabMonsters;       // those in the list

private:
    const List<int>& Groups() const; // the groups of the present main tab
    bool ShowsSeason() const { return iMainTab >= _seasonMaintabIdx; }
    void ShowTabs();
    void ClickSubTab(int tab);
    void TabNameSet();    // names the sub tabs
    void SubtabNameSet(); // the same for those of a season
    void SeasonTabNameSet(int season, const List<int>& subtabList, const List<float>& progressList);
    void ShowMonster(int monster);
    void InfoConActive(bool bActive); // true: the panel of the group, Go_StatCon; false: that of a monster, Go_InfoCon
    void ListAgain();                 // refills the list, which keeps its position
    void ShowAgain(int monster);      // shows the monster again after its counts have changed
    void ShowRewardOfMonster(int index);
    void ShowRewardOfGroup(int index);
    // Finds out which monsters need a red dot, and shows those of the tabs. The rows have theirs when they are filled.
    void MonsterBook_BadgeCheck();
    void RefreshSeasonBadge(); // shows the red dots for groups of the season
    void ShowBadges(int mainTab, int group);

    int _seasonMaintabIdx = 0;     // the first tab that belongs to a season
    int _CurSeasonMaintabIdx = -1; // the tab of the season that is running
    int currentSubTab = 0;         // the place of the present group among the sub tabs
};
