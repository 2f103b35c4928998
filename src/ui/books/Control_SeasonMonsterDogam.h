// The part of the monster book with the monsters of a season. Their groups reach higher grades while the player hunts
// them; the server counts the kills.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class ListItem_MonsterCon;
class SeasonMonsterInfoCon;
class Text;
class UICon_Book_NPC;
class _TextData_SeasonMonsterDogam;
struct stSeasonMonsterCollection;

class Control_SeasonMonsterDogam : public Component {
public:
    static bool HasBadge(); // whether a group has a new grade
    static stSeasonMonsterCollection StateOf(int group);

    // The book calls these two when one of its tabs is pressed.
    void ClickMainTab(int tab);   // tab: the place of the season in _SeasonList; its list follows with ClickSubTab
    void ClickSubTab(int subtab); // subtab: the place of the sub tab, from 0
    void SetListItem(int listArr, const Ref<ListItem_MonsterCon>& row);
    void ClickMonsterIcon(const Ref<ListItem_MonsterCon>& row);
    void SeasonMonsterUpdateRecieve(bool curRankup); // shows the new counts; curRankup: a group has a new grade
    List<int> SubTabsWithNews() const;               // the places of those with groups that have a new grade

    Ref<Text> _SeasonInfoText, _AllStatText;
    Ref<SceneObject> _AllStatCon, _NoStats, _EndSeasonBlocker;
    Ref<SeasonMonsterInfoCon> _MonsterInfoCon;
    List<int> _SeasonList; // the numbers of the seasons, the lowest first

    Control_SeasonMonsterDogam() : Component(Steps::None) {}

private:
    UICon_Book_NPC& Book() const;
    int Season() const { return _SeasonList[_CurMainTab]; }
    void FindSubTabs();
    void SubtabNameSet();
    void SetAllStat(); // a season that is over gives nothing any more

    List<const _TextData_SeasonMonsterDogam*> _CurMonsterList; // for each group in the list the row of its first grade
    List<int> _SubtabListCache;                                // the numbers of the season's sub tabs, by their places
    int _CurMainTab = -1;                                      // the place of the shown season in _SeasonList
    int _SelectGroupIndex = -1;
};
