// Raises a guardian by a star. That costs stones and needs experience. The attempt is shown in a window of its own, or
// shortly on this panel if the player skips that. It can fail, and the stones are lost then.
#pragma once

#include "engine/Containers.h"
#include "ui/growth/guardians/SuhoGrowth.h"

class ItemIcon_New;
class SuhoIcon;
class Text;
struct OutcomeWords;
struct SinSuData;

// What the page does on which a guardian gets a star.
enum class Control_SuhoGrow_GrowStar_e_State : int32_t {
    Ready = 0,            // the player can begin an attempt
    Grow_Ready = 1,       // never set: the server is asked at once
    Grow_ReadyServer = 2, // it is asked
    Grawoing = 3,         // the attempt is shown
    GrowEnding = 4,       // never set: after that the page is ready again at once
    Close = 5
};

class Control_SuhoGrow_GrowStar : public SuhoGrowth {
public:
    using State = Control_SuhoGrow_GrowStar_e_State;
    using Guardian = std::shared_ptr<SinSuData>;

    Control_SuhoGrow_GrowStar();
    void Open() override;
    void Close() override;
    void Picked(const Ref<ListItem_Suho>& row) override;
    void OnClickSuho(int i32SuhoID); // shows this guardian; if it can't grow any more, says why and closes the panel
    void ClickSkipButton();          // the attempt is shown on this panel, or in its own window again
    void ClickGrow();                // begins an attempt

    // The server's answer to an attempt, with the guardian before and after. Shows it, unless the stage does so.
    void ClickGrowResult(const Guardian& BeforeSinsuData, const Guardian& AfterSinsuData);
    void ClickGrowResultFail(); // there is no result, so the player can try again
    static void TellOutcome(const Guardian& before, const Guardian& after); // as a message, where no stage shows it
    void Test_EXp(); // for operators: gives the guardians much experience
    State E_State() const { return _e_State; }

    Ref<SuhoIcon> _suhoIcon;
    Ref<Text> _Text_Name, _Text_MaterialCount;
    Ref<Text> _Text_Level, _Text_Explain; // the guardian's experience, and the chance of a success
    Ref<ItemIcon_New> _ItemIcon;
    List<Ref<SceneObject>> _GrowTrySuho, _GrowSucessSuho; // one for each grade
    Ref<SceneObject> _GrowFail, _Obj_Skip;                // _Obj_Skip: the tick for skipsStage

private:
    void UIReSet();
    void ShowGuardian(int guardian);
    void SetMaterial(int guardian);

    // --- An attempt
    static void AskForStar(int guardian);
    Routine ShowShortly(Guardian before, Guardian after);
    void Present(int guardian);
    static void AskFromStage(int guardian, const Guardian& before);
    static bool HasGrown(const Guardian& before, const Guardian& after);
    static OutcomeWords WordsFor(const Guardian& before, const Guardian& after); // how the attempt has ended
    void RenewList();
    void OnGrowAnimEnd(const Guardian& before, const Guardian& after);  // renews the list, and tells how it ended
    void ShowOverResult(const Guardian& before, const Guardian& after); // opens the window of what it gives now
    // After a success shows what the guardian gives now, after a failure this panel for another attempt.
    void GoOn(const Guardian& before, const Guardian& after);

    State _e_State;
    bool skipsStage = false; // attempts are shown on this panel
    // While the state is Grawoing, the answer that is shown here. If the player leaves, he is told its outcome.
    Guardian Temp_BeforeSinsuData, Temp_AfterSinsuData;
    RunningRoutine showing;
};
