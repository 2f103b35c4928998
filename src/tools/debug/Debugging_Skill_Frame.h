// Fills the field with dummies that use skills on each other, so that a developer sees how much many players slow the
// client down. The dummies exist only in this client: it acts as if the server had sent them.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class InputField;
class Text;
struct PC_Info_New;

class Debugging_Skill_Frame : public Component {
public:
    void Click_Panel_OnOff();

    // --- Dummies
    void Clcik_AddCharacter(); // adds as many as the developer has typed
    void Clcik_AddCharacter_Ten();
    void AddCharacter(int Num); // adds fewer if there is no room near the player's character
    void RemoveAllCharacter();
    void RemoveAllBuff();

    // --- Waves in which every dummy uses a skill on a random one
    void ClickTestAtt();
    void TestToFrame(bool IsAtk); // one wave, of attacks or of the other skills
    // --- A battle: every idle dummy attacks another one, until only one is left
    void Click_Battle();
    void AttackStart();
    void AttackStop();
    // --- Waves in which some dummies use a skill on themselves
    void Click_Repeat_Buff();        // the typed number counts the waves, and also the dummies in each
    void Click_Repeat_Buff_Auto();   // the waves during a battle, which go on until they are stopped
    void TestToFrame_Reapeat_Buff(); // the typed number of waves, also while this page is hidden
    void Stop_Reapeat_Buff();
    void TestToFrame_NoAtk(); // one wave

    void Click__ValueUpdate(); // begins or ends the frame check, which tells how long the longest frame took
    void Test();               // writes the present state into the log

    Ref<InputField> Text_AddLiveFieldDicCount, Text_AttackCount, Text_AttackDelay, Text_AutoBuffCharacterCount,
        Text_AutoBuffdelay;
    Ref<Text> Text_TestLiveFieldDicCount, Text_CurFarticleCount, Text_ValueChecker, Text_Battle_Start;
    Ref<SceneObject> _obj_Fps_ControlPanel;

    Dictionary<uint32_t, bool> liveFieldDic; // the dummies, by their id in the field
    List<int> SidList_Atk, SidList_NoAtk;    // skills that attack, and the others
    int RandomBuffCharacterCount = 0; // how many dummies take part in a wave of buffs; set anew with each new dummy
    bool B_Test = false;              // the battle writes a line into the log in each frame

    // --- Routines. Those that are started on this page end when it is hidden; the others go on.
    RunningRoutine _IE_AttackStart;    // the battle, on the window manager
    RunningRoutine SkillFrameTest_ATK; // the waves of attacks, on the panel of developers
    // The waves of buffs, on this page; during a battle on the window manager, and on the panel of developers if they
    // are to go on.
    RunningRoutine SkillFrameTest_Buff;
    RunningRoutine _IE_ValueUpdate; // the frame check, on this page

protected:
    void Enabled() override;
    void Step() override;

private:
    PC_Info_New MakeRandomPCInfo(uint32_t Unique) const;
    // A dummy uses a skill on another one, or on itself.
    void DummySkill(uint32_t _Result, int Sid, uint32_t who, uint32_t target);
    void SortSkills();
    void ForgetGone();
    void ShowCount();
    Routine Battle();
    Routine AttackWaves(int count, float delay);
    struct Waves {
        int Count;
        float Delay;
    };
    std::optional<Waves> TypedBuffWaves() const;
    Routine BuffWaves(Waves waves);
    Routine BuffsOfBattle();
    Routine WatchFrames();
    void End(RunningRoutine& routine);

    List<int> _List_SuhoIndex, _List_TransformIndex, _List_PCIndex;
};
