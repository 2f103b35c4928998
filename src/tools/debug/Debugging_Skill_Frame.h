// Fills the field with dummies that use skills on each other, so that a developer sees what many players cost. The
// server knows nothing of them: they are made and act as if it had told of them.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class InputField;
class Text;
class UIManager_Debuing;
struct PC_Info_New;

class Debugging_Skill_Frame : public Component {
public:
    void Click_Panel_OnOff();

    // --- Dummies
    void Clcik_AddCharacter(); // as many as the player has typed
    void Clcik_AddCharacter_Ten();
    void AddCharacter(int Num); // fewer when there is no room near the own character
    void RemoveAllCharacter();
    void RemoveAllBuff();

    // --- Attacks, in waves: everybody uses a skill on anybody
    void ClickTestAtt();
    void TestToFrame();
    // --- A battle: whoever isn't busy attacks somebody else, until one is left
    void Click_Battle();
    void AttackStart();
    void AttackStop();
    // --- Waves in which some use another skill on themselves
    void Click_Repeat_Buff();
    void Click_Repeat_Buff_Auto();
    void Stop_Reapeat_Buff();
    void TestToFrame_NoAtk();

    void Click__ValueUpdate(); // only its label tells that frames are checked
    void Test();               // logs how things stand

    Ref<InputField> Text_AddLiveFieldDicCount, Text_AttackCount, Text_AttackDelay, Text_AutoBuffCharacterCount,
        Text_AutoBuffdelay;
    Ref<Text> Text_TestLiveFieldDicCount, Text_CurFarticleCount, Text_ValueChecker, Text_Battle_Start;
    Ref<SceneObject> _obj_Fps_ControlPanel;

    Dictionary<uint32_t, bool> liveFieldDic; // the dummies, by their id in the field
    List<int> SidList_Atk, SidList_NoAtk;    // skills that attack, and the others
    int RandomBuffCharacterCount = 0;        // how many take part in a wave of buffs
    bool B_Test = false;                     // the battle logs each frame

    // What runs; none otherwise. It ends with whatever runs it, unless somebody ends it before.
    RunningRoutine _IE_AttackStart;     // the battle; run by the window manager, so it goes on without the panel
    RunningRoutine SkillFrameTest_ATK;  // waves of attacks; run by the whole debug panel
    RunningRoutine SkillFrameTest_Buff; // waves of buffs; those of a battle are run as it is, others from here
    RunningRoutine _IE_ValueUpdate;     // the frame check; from here

protected:
    void Enabled() override;
    void Step() override;

private:
    PC_Info_New MakeRandomPCInfo(uint32_t Unique) const;
    void DummySkill(uint32_t _Result, int Sid, uint32_t who, uint32_t target); // of one dummy on another, or on itself
    void SortSkills();
    void ForgetGone();
    void ShowCount();
    Routine Battle();
    Routine AttackWaves(int count, float delay);
    Routine BuffWaves(int count, float delay);
    Routine BuffsOfBattle();
    Routine WatchFrames();
    void End(RunningRoutine& routine) const; // whatever runs it
    UIManager_Debuing& Panel() const;

    List<int> _List_SuhoIndex, _List_TransformIndex, _List_PCIndex;
};
