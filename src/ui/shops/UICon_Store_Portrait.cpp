// The moving portrait of the NPC: it greets who comes in, and then waits.
#include "engine/Assets.h"
#include "engine/Log.h"
#include "engine/template/Templates.h"
#include "engine/ui/RectTransform.h"
#include "engine/world/Skeleton.h"
#include "tables/DataHolder.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_NPCSpine.h"
#include "ui/framework/ShowPart.h"
#include "ui/framework/UIManager.h"
#include "ui/shops/UICon_Store.h"

void UICon_Store::FindSpineObj(int npcIndex) {
    const NPC_SpineData* art = TextDataHolder::GetTextData_NPCSpine().dic_Spine.Get(npcIndex);
    if (!art) return;
    if (!Dic_NpcSpineObj.Contains(art->str_Spine)) {
        if (const Ref<SceneObject> made = MakePortrait(art->str_Spine))
            Dic_NpcSpineObj.Add(art->str_Spine, made);
        else
            Log::Error("fileName 이 없습니다. : {}", art->str_Spine);
    }
    for (const auto& [name, portrait] : Dic_NpcSpineObj) ShowPart(portrait, false);
    const Ref<SceneObject> portrait = Dic_NpcSpineObj.Get(art->str_Spine);
    if (!portrait) return;
    portrait->SetActive(true);
    CurSkeletonGraphic = portrait->GetComponentInChildren<Skeleton>(true);

    constexpr float usualHeight = 1080; // on higher screens it stands lower
    const Ref<RectTransform>& canvas = UIManager::instance->_MainCanvasTr;
    const float beyond = canvas ? canvas->Height() - usualHeight : 0;
    const Ref<RectTransform> place = portrait->GetComponent<RectTransform>();
    const Vector3 stands = place->AnchoredPosition3D();
    place->SetAnchoredPosition3D(beyond > 0 ? Vector3{stands.X, -0.6f * beyond, stands.Z} : Vector3::Zero);

    Stop(alphaCor);
    if (!CurSkeletonGraphic) return;
    Start(alphaCor, FadeIn());
    CurSkeletonGraphic->ClearTracks();
    if (CurSkeletonGraphic->HasAnimation("talk")) {
        Stop(_NPCTalkDelayCo);
        Start(_NPCTalkDelayCo, TalkThenIdle(CurSkeletonGraphic->SetAnimation(0, "talk", false)));
    } else if (CurSkeletonGraphic->HasAnimation("idle"))
        CurSkeletonGraphic->SetAnimation(0, "idle", true);
}

Ref<SceneObject> UICon_Store::MakePortrait(const std::string& art) {
    const auto& pack = DataHolder::Instance().AssetBundle_Prefab_Spine;
    const std::shared_ptr<ObjectTemplate> found = pack ? pack->Load<ObjectTemplate>(art) : nullptr;
    if (!found) return nullptr;
    Templates::SetLayout(art, found->Layout);
    const Ref<SceneObject> made = Templates::Make(art, &SpineCon->Object());
    // A template for all of them leaves the art to the name.
    if (const auto figure = made ? made->GetComponentInChildren<Skeleton>(true) : nullptr;
        figure && figure->Art.empty())
        figure->Art = art;
    return made;
}

Routine UICon_Store::FadeIn() {
    for (float time = 0; time < 1; time += Clock::FrameTime() * 1.7f) {
        CurSkeletonGraphic->SetColor(Color::White.WithAlpha(time));
        co_await NextFrame();
    }
    CurSkeletonGraphic->SetColor(Color::White);
}

Routine UICon_Store::TalkThenIdle(float seconds) {
    co_await Seconds(seconds);
    CurSkeletonGraphic->SetAnimation(0, "idle", true);
}
