// The time that is left on maps of the field that close, and the way out of them.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Text;
enum class e_Type : int32_t;

// A row with a name and a time.
class BSUI_TimeOut_TextSet : public Component {
public:
    Ref<Text> _Text_Left, _Text_Right;
    e_Type e_Type1{}; // what it shows

    BSUI_TimeOut_TextSet() : Component(Steps::None) {}
};

class BSUI_TimeOut : public Component {
public:
    void StartTimeCount_WithButton(const List<e_Type>& entries); // times, and a way out
    void OnClickEscape();                                        // asks first
    void AllOff();

    static void AskToLeave(e_Type exit);

    Ref<SceneObject> _Obj_ExitButon, _Obj_NoPotions;
    Ref<Text> _Text_ExitButton;
    List<Ref<BSUI_TimeOut_TextSet>> _List_TextSet;

    BSUI_TimeOut() : Component(Steps::None) {}

protected:
    // The rows stand still while the screen is hidden.
    void Enabled() override;

private:
    Routine UpdateData();
    void ShowTimes(uint32_t now);

    e_Type exit{}; // none
    RunningRoutine _Ie_UpdateData;
};
