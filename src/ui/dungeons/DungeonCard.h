// A card for one dungeon in the lists of dungeons. The list fills the card and handles its buttons. All kinds of
// dungeons share one layout; each list hides the lines that it doesn't need.
#pragma once

#include "ui/dungeons/DungeonEntry.h"
#include "ui/framework/ListItem.h"

class DungeonPanel;
class Image;

class DungeonCard : public ListItem {
public:
    void ClickListItem() override; // opens the dungeon's details, unless the card is locked
    void ClickEnter();             // the same; on a locked card it says why
    void ClickCharge();
    void ClickRewardList();
    void ClickDifficultyChange();
    void ClickOpen(); // the clan's master opens the dungeon for his clan

    // --- Called by the list to fill the card
    void Clear(); // removes the lock and hides all lines
    // Of several reasons the last one is told. So the player's level comes last: while it is too low, hours and days
    // don't matter to him.
    void Lock(const std::string& why);
    void ShowDifficulty(int difficulty, bool canChange);
    void ShowDays(const std::string& days); // on which the dungeon is open; empty hides the line
    float LinesHeight() const;              // the height that the shown lines need
    void FitCard(float linesHeight); // linesHeight: the greatest of the list, so that all pictures have the same height

    // The three lines below the picture. Their labels are named after the times that most kinds of dungeons tell there.
    struct Line {
        Ref<SceneObject> Row;
        Ref<Text> Caption, Value;
    };
    Line UpperLine() const { return {Line_UseTime, Text_UseTime0, Text_UseTime}; }
    Line MiddleLine() const { return {Line_BasicTime, Text_BasicTime0, Text_BasicTime}; }
    Line LowerLine() const { return {Line_ChargeTime, Text_ChargeTime0, Text_ChargeTime}; }
    static void ShowLine(const Line& line, const std::string& caption, const std::string& value = "");

    int SDID = 0; // the number of the dungeon or of the raid
    // 0 for the usual difficulty, higher for harder ones; the texts UI.DUNGEON.DIFFICULTY have the same numbers.
    int _iDifficulty = 0;
    DungeonCharge Charge;

    Ref<Image> Image_UIBg;
    Ref<Text> Text_Title, Text_Lock, _Text_Dow, _DifficultText;
    Ref<Text> Text_About;                        // describes the dungeon; shown if the card is wide enough
    Ref<SceneObject> _TitleObject, _InfoObject;  // the dungeon's name, and the lines below it
    Ref<SceneObject> _LinesObject, _LinesColumn; // the background of the lines, and the column with the lines
    Ref<SceneObject> Image_Lock;                 // covers a dungeon that is closed to the player
    Ref<SceneObject> Block;                      // covers one that he can't enter any more today
    Ref<SceneObject> _Button_Difficult, _Eff_Difficult;
    Ref<SceneObject> _Obj_NoDrops; // shown instead of the button for the drops, if there are none
    Ref<Text> Text_UseTime0, Text_UseTime, Text_BasicTime0, Text_BasicTime, Text_ChargeTime0, Text_ChargeTime;
    Ref<SceneObject> Line_UseTime, Line_BasicTime, Line_ChargeTime, _EventDate;
    Ref<Text> _EventDateText;
    Ref<SceneObject> Button_Open; // shown to players who can open the dungeon
    Ref<Image> Button_Enter, Button_ChargeTime;
    float WideFrom = 0, WideLines = 0, AboveWideLines = 0, BesideWideLines = 0; // lengths, explained in the layout

private:
    Ref<DungeonPanel> Panel() const;

    std::optional<std::string> whyLocked; // empty while the player can enter
};

class ListItem_SpecialDungeon : public DungeonCard {};
class ListItem_TransformSujibDungeon : public DungeonCard {};
class ListItem_BossDungeon : public DungeonCard {};
class ListItem_EventDungeon : public DungeonCard {};
class ListItem_CooperateDungeon : public DungeonCard {};
class ListItem_LawnesslessDungeon : public DungeonCard {};
// Its layout can have a question whether to enter at once.
class AskingDungeonCard : public DungeonCard {
public:
    void EnterDungeon(bool confirm); // the answer
};
class ListItem_DPSDungeon : public AskingDungeonCard {};
class ListItem_WaveDungeon : public AskingDungeonCard {};
class ListItem_BossRaid : public DungeonCard {};
