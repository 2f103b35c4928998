// Talks with NPCs, the search for an NPC, and the gauge that runs before an automatic quest goes on.
#pragma once

#include "engine/Callback.h"
#include "engine/Routine.h"

class NpcTalkUIContainer;
class SceneObject;
class Slider;
class _TextData_NPCInfo_New;

class NpcTalk {
public:
    // --- Talks (NpcTalk.cpp). npcID is the NPC's row in the table, npcFUnique his id in the field
    Routine NpcTalkProcess_New(int npcID, uint32_t npcFUnique); // called when the player talks to an NPC
    // The same for an NPC that exists: offers what he has, or goes on with a quest.
    Routine NpcTalkProcess_Select(int npcID, uint32_t npcFUnique);
    void NormalNpcTalk(int npcIndex, uint32_t npcFUnique);                 // the NPC only says something
    void NormalNpcTalk_ConfirmRecive(int iTempNpcID, uint32_t npcFUnique); // called when that talk has ended
    void Daily_NPCTalk(int npcIndex); // he speaks about a quest, and may then lead the player out of a daily dungeon
    // For NPCs whose function has an older number, from before enum_NpcFuntion.
    void FunctionNpcAction(const _TextData_NPCInfo_New* npcInfo, uint32_t npcFUnique);
    void AutoClickNpc(int index); // an automatic quest talks to the NPC, after the gauge

    // --- Finding NPCs, and the gauge (NpcTalk_AutoQuest.cpp)
    // Plays a greeting of an NPC who teaches skills. For others there is TextData_Define::NpcFuntion_SoundPlay.
    void FunctionNpcVoice(int npcID);
    void FindNPC(int index); // begins to talk to that NPC; if he isn't in view, automatic quests end
    // Fills the gauge within `time` seconds, and then calls `action`. An earlier gauge ends.
    void StartAutoQuestGuage(float time, const Ref<Slider>& slider, Callback<void()> action);
    // The routine that StartAutoQuestGuage starts.
    Routine SetAutoQuestGuage(float time, Ref<Slider> slider, Callback<void()> action);
    void CloseAutoQuestGuage(const Ref<SceneObject>& gauge); // ends it, so that nothing follows
    // Calls `action` when no gauge runs and the player reads nothing.
    Routine AutuQuestCoroutineCheck(Callback<void()> action);

    Ref<NpcTalkUIContainer> NpcTalkUIContainer_;
    RunningRoutine AutoQuestGaugeCoroutine;
};
