// The NPC beside its store: it greets who comes in, and then waits.
#include "engine/world/Skeleton.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_NPCSpine.h"
#include "ui/shops/UICon_Store.h"

void UICon_Store::FindSpineObj(int npcIndex) {
    const NPC_SpineData* art = TextDataHolder::GetTextData_NPCSpine().dic_Spine.Get(npcIndex);
    const Ref<Skeleton> figure = art ? Portraits.Show(*this, art->str_Spine, SpineCon) : nullptr;
    if (!figure) return;
    figure->ClearTracks();
    if (figure->HasAnimation("talk") && Object().ActiveInHierarchy()) { // power saving may hide all windows
        Stop(_NPCTalkDelayCo);
        Start(_NPCTalkDelayCo, TalkThenIdle(figure, figure->SetAnimation(0, "talk", false)));
    } else if (figure->HasAnimation("idle")) {
        figure->SetAnimation(0, "idle", true);
    }
}

Routine UICon_Store::TalkThenIdle(Ref<Skeleton> figure, float seconds) {
    co_await Seconds(seconds);
    figure->SetAnimation(0, "idle", true);
}
