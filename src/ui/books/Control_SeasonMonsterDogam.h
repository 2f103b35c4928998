// The monsters of a season in the monster book. Their groups rise by grades while the player hunts; the server counts.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/Forward.h"

class ListItem_MonsterCon;
class SeasonMonsterInfoCon;
class Text;
class UICon_Book_NPC;
class _TextData_SeasonMonsterDogam;
struct stSeasonMonsterCollection;

class Control_SeasonMonsterDogam : public Component {
public:
    static void ReceiveSeasonPacket(const SP_SEASON_MONSTER_COLLECTION& data); // the window may be closed
    static bool HasBadge();                                                    // a group has a new grade
    static stSeasonMonsterCollection StateOf(int group);

    void ClickMainTab(int tab); // by the season's place
    void ClickSubTab(int subtab);
    void SetListItem(int listArr, const Ref<ListItem_MonsterCon>& row);
    void ClickMonsterIcon(const Ref<ListItem_MonsterCon>& row);
    void SeasonMonsterUpdateRecieve(bool curRankup); // shows new counts; true: a group has a new grade
    void RefreshSeasonBadge();                       // of its main tab, and of its sub tabs while they are shown

    Ref<Text> _SeasonInfoText, _AllStatText;
    Ref<SceneObject> _AllStatCon, _NoStats, _EndSeasonBlocker;
    Ref<SeasonMonsterInfoCon> _MonsterInfoCon;
    List<int> _SeasonList; // numbers of the seasons, rising

    // Groups with a new grade, until their row has shown it and until the player has looked at them.
    inline static List<int> _rankupGroups, _badgeGroups;

    Control_SeasonMonsterDogam() : Component(Steps::None) {}

private:
    UICon_Book_NPC& Book() const;
    int Season() const { return _SeasonList[_CurMainTab]; }
    void SubtabNameSet();
    void SetAllStat(bool isRunning);

    List<const _TextData_SeasonMonsterDogam*> _CurMonsterList; // first grades of the groups that are listed
    List<int> _SubtabListCache;
    int _CurMainTab = -1, _SelectGroupIndex = -1;
};
