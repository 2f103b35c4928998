// The book of monsters. What they drop is handed in; a monster that has had enough gives a reward, and so does a group
// once all its monsters have given theirs. Tabs behind those hold the monsters of the seasons.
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
    static void OpenForHunt(); // at those monsters that are around
    static void OpenPageThatGives(int item);
    void Close() override;

    // --- What is shown
    void ClickMainTab(int tab);
    void ClickSubTab(int tab); // by its place
    void SeasonTabNameSet(int season, const List<int>& subtabList, const List<float>& progressList);
    void InfoConActive(bool bActive); // the panel of the group, or else that of a monster
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void SetListOption(bool bsetFilter); // leaves out what is done
    void ClickMonsterIcon(const Ref<ListItem_MonsterCon>& monster);
    void ClickKillBook();             // the page that counts all kills
    bool IsHuntTarget(int npc) const; // automatic hunting prefers it, and the tab that is shown marks that
    static bool HasHuntTargets(int mainTab);

    // --- News
    void CollectResult(const SP_MONSTER_DOGAM_INPUT& answer);
    void ReceiveResult(const SP_MONSTER_DOGAM_REWARD& answer);
    void SeasonMonsterUpdateRecieve(bool curRankup); // of the season: true when a group has a new grade
    void ShowPower();
    // Lights the dots of what can be handed in or taken, and tells whether there is any: of a thing that has just come,
    // or of all that the bag holds.
    bool MonsterBook_BadgeCheck(int collectedItemIdx = 0);

    static bool CheckCollectionAble(int itemIdx); // the player has some

    // By main tab; the mark lies on its button.
    List<Ref<Text>> Text_MainTab;
    List<Ref<SceneObject>> Image_MainTabSelected, MainTab_Badge;
    // By group.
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
    int iSubTab = 0; // the group; not its place
    const _TextData_MonsterDogamInfo* CurrentMonster = nullptr;
    List<_TextData_MonsterDogamInfo*> CurrentTabMonsters;
    int _CurSeasonMaintabIdx = -1; // the tab of the running season
    bool _bOpen = false;           // it is just being opened

private:
    const List<int>& Groups() const; // of the main tab
    void ShowTabs();
    void ShowMonstersAround();
    void TabNameSet();
    void UpdateUI();
    void ListAgain();            // at the same place
    void ShowAgain(int monster); // after its numbers have changed
    void TakeRewardOfMonster(int index, int collected);
    void TakeRewardOfGroup(int index, bool isTaken);
    void HideDots();
    bool MarkDueMonsters(const std::set<int>& items);
    bool MarkDueGroups();
    void ShowBadges(int mainTab, int group);

    int _seasonMaintabIdx = 0; // the first tab of a season
    int currentSubTab = 0;     // the place of the group that is shown
};
