// The quest tracker: a panel of the main screen that can be folded. It has three tabs, for the player's quests, the
// party and the search for targets. What a press on a quest does, and how it ends, stands in QuestCourse.
//
// On the older screen it can't be seen, but goes on working: LeftTabUIContainer shows the rows of its quests there.
#pragma once

#include "engine/Containers.h"
#include "engine/Handlers.h"
#include "engine/Math.h"
#include "ui/quests/QuestCourse.h"

class Animation;
class Button;
class Image;
class ListItem_QuestTapCon;
class ListItem_Reserch;
class ListItem_TargetHuntInfo;
class RectTransform;

class QuestTapCon : public QuestCourse {
public:
    enum Tab { QuestTab, PartyTab, TargetTab };

    // --- The panel and its tabs (QuestTapCon.cpp)
    void OnOff(bool IsTryOn);
    void ClickOnOffButton() { OnOff(!_bIsOn_Real); }
    void Click_QuestPartyCon(int Click); // Click: a Tab. Unfolds the panel; a press on the open tab folds it again
    // Changes the tab, but neither unfolds nor folds the panel. On the older screen that of the quests stays open,
    // since their rows are updated only then.
    void ShowTab(int tab);

    // --- The rows of the quests
    void Update_QuestCon() override;
    static Handlers<> RowsChanged; // raised after that: they may say something else
    // True when the rows have just changed, and another quest was under the mouse before. Then the press is meant for
    // that one, and is ignored.
    bool HasSlippedUnderMouse(SceneObject& row) const;
    void Rebuilder_RectTransform_Quest() override;
    void QuestResetEffect(int QuestIndex, bool IsLocal); // IsLocal: it is a request
    void QuestProgressEffect(int QuestIndex, bool IsLocal);
    void DungeonProgressEffect(); // a flash on the row of the dungeon in which the player is
    // Rows below the quests (QuestTapCon_MoreRows.cpp)
    void Update_Request();
    void Update_PartyDungeonTab(); // also for the training cave
    void Update_DaliyDungeonTab();
    void Update_BangpaRaid();
    void Update_MunpaQuest();

    // --- The search for targets, and the monsters that automatic hunting prefers (QuestTapCon_Targets.cpp)
    void Update_ReserchCon();                // lists those whom the search has found
    void Delete_ReserchCon(uint32_t unique); // removes one of them from the list
    void Update_Reserch_Distance();
    void Reserch_AttackerCheck(); // marks those who have hit the player
    void Reserch_TargetCheck();   // marks the player's target
    void OnClickNextTarget();
    void SetTargetHuntView();
    void ClickTargetHuntSetting();
    void ClickTargetHuntDelete(); // asks whether to prefer no monsters any more

    Ref<RectTransform> RectTransform_Quest; // holds the rows
    Ref<SceneObject> QuestCon, SearchPartyCon, ReserchCon;
    List<Ref<SceneObject>> List_TabObjects; // marks the chosen tab
    List<Ref<Image>> Image_Back_Of_Btn;
    List<Ref<::ListItem_QuestTapCon>> ListItem_QuestTapCon; // the main quest, the side quests, and last the special one
    List<Ref<::ListItem_QuestTapCon>> ListItem_RequestTapCon, ListItem_MunpaTapCon;
    Ref<::ListItem_QuestTapCon> Tab_PartyDungeon, Tab_DailyDungeon, Tab_BangpaRaid;
    List<Ref<ListItem_Reserch>> listItem_Reserch;
    Ref<Button> Button_TargetHuntSetting; // shown while automatic hunting prefers no monsters
    Ref<SceneObject> Obj_TargetHuntListView;
    List<Ref<ListItem_TargetHuntInfo>> ListItem_TargetHuntInfos;
    Ref<Animation> Anim; // holds the part that moves out of the screen when the panel is folded
    int i32LastSelectTab = QuestTab;
    bool _bIsOn_Real = false; // whether the panel is unfolded

protected:
    void Created() override;

private:
    void Slide(float seconds);
    void FillRow(::ListItem_QuestTapCon& row, QuestType_New kind, const Quest& quest, const QuestData_Main& data);
    static void ShowLines(::ListItem_QuestTapCon& row, const Quest& quest, const QuestData_Main& data);
    bool FillQuests();
    bool IsRowPressed() const;
    void NoteAim();
    int QuestIn(SceneObject& row) const;
    float openAt = 0; // the horizontal place of the moving part when the panel is unfolded
    struct Aim {
        Ref<SceneObject> Row;
        int Quest = 0;
        Vector2 Mouse;
        float Until = 0; // real time
    } aim;               // the row and quest under the mouse when the rows last changed
};
