// Start and pause of the game object, and how it uses the device's memory.
#include "engine/Assets.h"
#include "engine/Background.h"
#include "engine/Clock.h"
#include "engine/Device.h"
#include "engine/Heap.h"
#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/TimeConvert.h"
#include "game/rules/OlderChatChannels.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "world/camera/BasicCameraFollow.h"
#include "world/field/NPCManage.h"
#include "world/field/PCManage.h"
#include "world/field/PetManage.h"

void GameMain::Created() {
    if (Instance) {
        SceneObject::Destroy(&Object());
        return;
    }
    Instance = this;
    TimeConvert::Begin();
    dicChatIdx = 1; // chat lines are numbered from 1
    iChatTypeCheck = OlderChatChannels::Shown();
    SetVolume();
}

// A fight between players keeps them from leaving the game for a while; the rest of that time counts down here.
void GameMain::Step() {
    m_LogoutLimit = std::max(m_LogoutLimit - Clock::FrameTime(), 0.f);
    SoftenField();
}
void GameMain::PauseChanged(bool paused) {
    bPaused = paused;
}

void GameMain::OnScreenRotaion() {
    News::Tell(Refresh::ScreenShape);
}

// --- Memory

void GameMain::MemoryClear() {
    RunInBackground(&Heap::GiveBackPlenty);
    Log::Info("MemoryClear");
}
void GameMain::GMMemoryClear() {
    pcManage->ClearDic();
    npcManage->UnLoadNpcInfo();
    petManage->ClearDic();
    RunInBackground(&Heap::GiveBackAll);
    MemoryClear();
}

// The more memory the device has, the more body files of players and pets are cached.
void GameMain::DeviceMemoryCheck() {
    const TextData_Define& define = TextDataHolder::GetTextData_Define();
    // Megabytes: the least that a device for this row has. The keys name the most that it has.
    const struct {
        int Megabytes, People, Pets;
    } limits[] = {{12000, 100, 95},
                  {8000, 50, 45},
                  {4000, define.Number("LimitPCInfo_8GB", 25), 25},
                  {0, define.Number("LimitPCInfo_4GB", 20), 20}};
    for (const auto& limit : limits) {
        if (Device().MemoryMegabytes < limit.Megabytes) continue;
        PcInfoLimitedCnt_Total = limit.People;
        PetInfoLimitedCnt_Total = limit.Pets;
        return;
    }
}
