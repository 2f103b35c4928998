// The cards on which the lists of dungeons show one dungeon each. The list fills them and does what they are pressed
// for; one layout serves all kinds, whose lists leave out the lines that they don't need.
#pragma once

#include "ui/dungeons/DungeonEntry.h"
#include "ui/framework/ListItem.h"

class DungeonPanel;
class Image;

class DungeonCard : public ListItem {
public:
    void ClickListItem() override; // its details, unless it is locked
    void ClickEnter();             // the same; a locked one says why
    void ClickCharge();
    void ClickRewardList();
    void ClickDifficultyChange();
    void ClickOpen(); // the master opens it for his clan

    // --- Filled by its list
    void Clear(); // no lock, no lines
    void Lock(const std::string& why);
    void ShowStep(int difficulty, bool canChange);
    float LinesHeight() const;       // what its lines need
    void FitCard(float linesHeight); // all cards of a list end their pictures at one height
    static void ShowLine(const Ref<SceneObject>& line, const Ref<Text>& caption, const std::string& text);

    int SDID = 0;         // the dungeon, or the raid
    int _iDifficulty = 0; // 0 the usual one; the harder ones follow, as UI.DUNGEON.DIFFICULTY names them
    DungeonCharge Charge;

    Ref<Image> Image_UIBg;
    Ref<Text> Text_Title, Text_Lock, _Text_Dow, _DifficultText;
    Ref<Text> Text_About;                        // what waits there; shown where the picture leaves room for it
    Ref<SceneObject> _TitleObject, _InfoObject;  // the name, and the lines below it
    Ref<SceneObject> _LinesObject, _LinesColumn; // the lines' ground, and what stands on it
    Ref<SceneObject> Image_Lock;                 // covers a dungeon that is closed to the player
    Ref<SceneObject> _Button_Difficult, _Eff_Difficult;
    Ref<SceneObject> _Obj_NoDrops; // in place of the button that lists what it drops
    Ref<SceneObject> Line_UseTime, Line_BasicTime, Line_ChargeTime, _EventDate;
    Ref<Text> Text_UseTime0, Text_UseTime, Text_BasicTime0, Text_BasicTime, Text_ChargeTime0, Text_ChargeTime;
    Ref<Text> _EventDateText;
    Ref<SceneObject> Button_Open; // for who can open it
    Ref<Image> Button_Enter, Button_ChargeTime;

private:
    Ref<DungeonPanel> Panel() const;
};

class ListItem_SpecialDungeon : public DungeonCard {};
class ListItem_TransformSujibDungeon : public DungeonCard {};
class ListItem_BossDungeon : public DungeonCard {};
class ListItem_EventDungeon : public DungeonCard {};
class ListItem_CooperateDungeon : public DungeonCard {};
class ListItem_LawnesslessDungeon : public DungeonCard {};
class ListItem_DPSDungeon : public DungeonCard {};
class ListItem_WaveDungeon : public DungeonCard {};
class ListItem_BossRaid : public DungeonCard {};
