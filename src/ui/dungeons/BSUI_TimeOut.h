// The panel for field maps that close after a while: shows the remaining time and the way out.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Text;

// An entry of the panel BSUI_TimeOut, for field maps that close after a while: a time that is left, or a way out.
enum class e_Type : int32_t {
    Common1 = 0,
    Common2 = 1,
    Common3 = 2,
    DungenTime = 3,
    DungenAddTime = 4,
    BossArea = 5,
    Tranning = 6,
    BangpaBossRaid_Exit = 7,
    BangpaBossRaid_RemainTime = 8,
    WorldBangPa_RemainTime = 9,
    WorldBangPa_AddTime = 10,
    WorldBangPa_Exit = 11
};

// A line with a name and a time.
class BSUI_TimeOut_TextSet : public Component {
public:
    Ref<Text> _Text_Left, _Text_Right;
    e_Type e_Type1{}; // the time in this line; empty while it is hidden

    BSUI_TimeOut_TextSet() : Component(Steps::None) {}
};

class BSUI_TimeOut : public Component {
public:
    // Shows the way out on the button, and each of these times in a line. BSUI_TimeOut.cpp has a table of each.
    void StartTimeCount_WithButton(e_Type wayOut, const List<e_Type>& times = {});
    void OnClickEscape(); // the button: asks, and then leaves
    void AllOff();

    static void AskToLeave(e_Type wayOut); // the same where the panel isn't shown

    Ref<SceneObject> _Obj_ExitButon;
    Ref<SceneObject> _Obj_NoPotions; // says that potions don't work on this map
    Ref<Text> _Text_ExitButton;
    List<Ref<BSUI_TimeOut_TextSet>> _List_TextSet;

    BSUI_TimeOut() : Component(Steps::None) {}

protected:
    // While the screen is hidden the lines aren't updated, so this starts it again.
    void Enabled() override;

private:
    Routine UpdateData(); // writes the times every second

    e_Type exit{}; // the way out that the button offers; empty while there is none
    RunningRoutine _Ie_UpdateData;
};
