// The part of the monster book with the monsters of a season. Their groups reach higher grades while the player hunts
// them; the server counts the kills.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class ListItem_MonsterCon;
class SeasonMonsterInfoCon;
class Text;
class _TextData_SeasonMonsterDogam;
struct stSeasonMonsterCollection;

class Control_SeasonMonsterDogam : public Component {
public:
    static bool HasBadge(); // whether a group has a new grade
    static stSeasonMonsterCollection StateOf(int group);
    static std::string NameOf(int season); // "시즌 3"

    // --- The book calls these, and shows what they return on its tabs and in its list
    void ClickMainTab(int tab);                                   // tab: the place of the season in _SeasonList
    int Season() const { return _SeasonList[_CurMainTab]; }       // its number
    const List<int>& SubTabs() const { return _SubtabListCache; } // the numbers of its sub tabs, by their places
    List<float> ProgressOfSubTabs() const;                        // how many percent of their grades are reached
    List<int> SubTabsWithNews() const;                            // the places of those with a new grade
    int ClickSubTab(int subtab);                                  // subtab: its place; returns how many groups it has
    int SetListItem(int listArr, const Ref<ListItem_MonsterCon>& row); // returns the NPC of the group; 0: no group
    void ClickMonsterIcon(const Ref<ListItem_MonsterCon>& row);
    void SeasonMonsterUpdateRecieve(bool curRankup); // shows the new counts; curRankup: a group has a new grade

    Ref<Text> _SeasonInfoText, _AllStatText;
    Ref<SceneObject> _AllStatCon, _NoStats, _EndSeasonBlocker;
    Ref<SeasonMonsterInfoCon> _MonsterInfoCon;
    List<int> _SeasonList; // the numbers of the seasons, the lowest first

    Control_SeasonMonsterDogam() : Component(Steps::None) {}

private:
    void FindSubTabs();
    void SetAllStat(); // a season that is over gives nothing any more

    List<const _TextData_SeasonMonsterDogam*> _CurMonsterList; // for each group in the list the row of its first grade
    List<int> _SubtabListCache;                                // see SubTabs
    int _CurMainTab = -1;                                      // the place of the shown season in _SeasonList
    int _SelectGroupIndex = -1;
};
