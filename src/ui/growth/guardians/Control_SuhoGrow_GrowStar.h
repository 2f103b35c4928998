// Raises a guardian by a star, for experience that it has and for stones: shown in a window of its own, or in short
// when the player skips that. It can fail; then the stones are gone.
#pragma once

#include "engine/Containers.h"
#include "ui/growth/guardians/SuhoGrowth.h"

class ItemIcon_New;
class SuhoIcon;
class Text;
struct SinSuData;
enum class Control_SuhoGrow_GrowStar_e_State : int32_t;

class Control_SuhoGrow_GrowStar : public SuhoGrowth {
public:
    using State = Control_SuhoGrow_GrowStar_e_State;
    using Guardian = std::shared_ptr<SinSuData>;

    Control_SuhoGrow_GrowStar();
    void Open() override;
    void Close() override;
    void Picked(const Ref<ListItem_Suho>& row) override;
    void OnClickSuho(int i32SuhoID); // shows it while it can still grow; otherwise tells why not, and closes
    void ClickSkipButton();
    void ClickGrow();

    // --- The server's answer, with the guardian before and after
    void ClickGrowResult(const Guardian& BeforeSinsuData, const Guardian& AfterSinsuData);
    void ClickGrowResultFail();
    static void TellOutcome(const Guardian& before, const Guardian& after); // in short
    void Test_EXp(); // for operators: much experience for guardians
    State E_State() const { return _e_State; }

    Ref<SuhoIcon> _suhoIcon;
    Ref<Text> _Text_Name, _Text_MaterialCount;
    Ref<Text> _Text_Level, _Text_Explain; // its experience, and the chance
    Ref<ItemIcon_New> _ItemIcon;
    List<Ref<SceneObject>> _GrowTrySuho, _GrowSucessSuho; // by grade
    Ref<SceneObject> _GrowFail, _Obj_Skip;

private:
    void UIReSet();
    void ShowGuardian(int guardian); // also one that can't grow any more, after a try
    void SetMaterial(int guardian);
    void Present(int guardian);
    static void AskFromStage(int guardian, const Guardian& before);
    void StageLeft(int guardian, const Guardian& before);
    void Conclude(Guardian before, Guardian after); // nothing is shown any longer; tells how the try ended
    void OnGrowAnimEnd(const Guardian& before, const Guardian& after); // closes, or is ready for another try
    void ShowOverResult(const Guardian& before, const Guardian& after);
    Routine ShowShortly(Guardian before, Guardian after);

    State _e_State;
    Guardian Temp_BeforeSinsuData, Temp_AfterSinsuData; // of the answer that is shown: who leaves is told its outcome
    RunningRoutine showing;
};
