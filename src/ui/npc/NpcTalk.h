// Talking to NPCs, finding them, and the gauge after which an automatic quest goes on.
#pragma once

#include "engine/Callback.h"
#include "engine/Routine.h"

class NpcTalkUIContainer;
class SceneObject;
class Slider;
class _TextData_NPCInfo_New;

class NpcTalk {
public:
    // --- Talk (NpcTalk.cpp). An NPC is named by its row in the table and by its id in the field.
    Routine NpcTalkProcess_New(int npcID, uint32_t npcFUnique);    // the player addresses it
    Routine NpcTalkProcess_Select(int npcID, uint32_t npcFUnique); // and what it has to offer, as answers
    void NormalNpcTalk(int npcIndex, uint32_t npcFUnique);         // it only says something
    void NormalNpcTalk_ConfirmRecive();                            // the end of that
    void FunctionNpcAction(const _TextData_NPCInfo_New* npcInfo, uint32_t npcFUnique); // does its trade at once
    void AutoClickNpc(int index); // an automatic quest addresses it, after the gauge

    // --- Finding NPCs, and the gauge (NpcTalk_AutoQuest.cpp)
    void FunctionNpcVoice(int npcID); // it greets, if it has a voice
    void FindNPC(int index);          // and begins to talk
    void StartAutoQuestGuage(float time, const Ref<Slider>& slider, Callback<void()> action);
    Routine SetAutoQuestGuage(float time, Ref<Slider> slider, Callback<void()> action); // what that starts
    void CloseAutoQuestGuage(const Ref<SceneObject>& gauge);
    Routine AutuQuestCoroutineCheck(Callback<void()> action); // acts once no gauge runs and the player reads nothing

    Ref<NpcTalkUIContainer> NpcTalkUIContainer_;
    int iTempNpcID = 0; // who says something plain now: he may have a blessing to give afterwards
    uint32_t uTempFUnique = 0;
    RunningRoutine AutoQuestGaugeCoroutine;
};
