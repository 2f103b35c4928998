// Switches for the looks of the field, and effects over the whole screen.
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/world/Material.h"
#include "engine/world/ParticleSystem.h"
#include "engine/world/PostProcessing.h"
#include "game/GameMain.h"
#include "map/MapInfoControl.h"
#include "map/PostProcessManage.h"
#include "tools/debug/CameraWayBack.h"
#include "tools/debug/PeopleTools.h"
#include "tools/debug/UIManager_Debuing.h"
#include "ui/framework/UIManager.h"
#include "ui/login/LoadingUIManager.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/camera/BasicCameraFollow.h"
#include "world/camera/SceneCameras.h"
#include "world/field/FieldObjectManage.h"

namespace {
// Searches depth first and lists a part before its own children. It goes on below a part that
// matches, so matches inside one another are all found. The part it starts from isn't tested
// itself, and found is added to without being cleared.
template <typename Wanted>
void Collect(const Ref<SceneObject>& at, const Wanted& isWanted, List<Ref<SceneObject>>& found) {
    for (int i = 0; i < at->ChildCount(); ++i) {
        const Ref<SceneObject> part = at->Child(i);
        if (isWanted(*part)) found.Add(part);
        Collect(part, isWanted, found);
    }
}

bool Has(const std::string& name, std::string_view part) {
    return name.find(part) != std::string::npos;
}
// Since the particle system is asked for here, OnClickFogShader can use that component without
// testing for it.
bool IsFog(const SceneObject& part) {
    return part.Name() == "Fog" && part.GetComponent<ParticleSystem>();
}
// A piece of the name is enough, so "GodRay_01 (1)" counts as well as "GodRay_01".
bool IsTutorialEffect(const SceneObject& part) {
    constexpr std::string_view names[] = {"GodRay_01", "Water_Reflected_Light_01", "Water_Reflected_Light_02",
                                          "Cherry_Blossom_BG_EFF"};
    return std::ranges::any_of(names, [&](std::string_view name) { return Has(part.Name(), name); });
}

void ShowAll(const List<Ref<SceneObject>>& parts, bool on) {
    for (const Ref<SceneObject>& part : parts) ShowPart(part, on); // null if another map has been loaded since
}
} // namespace

// --- Looks

void UIManager_Debuing::Click_LightOnOff() {
    // Whatever isn't Off becomes Off, so a press from a third value turns the light off first.
    _i32_LightOnOffOverride = _i32_LightOnOffOverride == Off ? On : Off;
    _Text_LightOnOffOverride->SetText(_i32_LightOnOffOverride == On ? "라이트 On" : "라이트 Off");
    if (const Ref<MapInfoControl> map = MapInfoControl::Loaded()) map->MapLightSet(Game().MyMapNum);
    // This comes after MapLightSet, so that the player's own light ends up off whatever that call
    // does.
    if (_i32_LightOnOffOverride == Off && Game()._PlayerLight) Game()._PlayerLight->SetActive(false);
}

void UIManager_Debuing::FogObjectSet() {
    const Ref<MapInfoControl> map = MapInfoControl::Loaded();
    // Without a map both lists keep their old entries, some of which may be null by now.
    if (!map || !map->_MapContainer) return;
    Fogs.Clear();
    Tutorials.Clear();
    Collect(map->_MapContainer, IsFog, Fogs);
    Collect(map->_MapContainer, IsTutorialEffect, Tutorials);
    // A map with such effects gets the post processing that fits bTutorial, even if the caller
    // only wanted the fog.
    if (!Tutorials.Empty()) SceneCameras::PostProcess_Change(bTutorial);
}

void UIManager_Debuing::OnClickPostProcess() {
    bPostActive = !bPostActive;
    Game()._PostProcessManage->_Volume->SetEnabled(bPostActive);
}
void UIManager_Debuing::OnClickFogShader() {
    bShader = !bShader;
    strShaderName = (bShader ? FogTempMaterial : FogMaterial)->Shader;
    // The two factors undo each other: an alpha of 0.8 becomes 0.4 with the first press and 0.8
    // again with the next.
    const float timesAsDense = bShader ? 0.5f : 2;
    FogObjectSet();
    // Remembers which fogs were halved. The press back doubles just these, so the fog of a map
    // that was loaded in between doesn't become denser than it was.
    if (bShader) thinned = Fogs;
    for (const Ref<SceneObject>& fog : thinned) {
        if (!fog) continue; // another map has been loaded since
        // This has to be a reference, or the new alpha would stay in a local copy.
        Color& tint = fog->GetComponent<ParticleSystem>()->StartColor;
        tint = tint.WithAlpha(tint.A * timesAsDense);
    }
    UpdateUI_Fog();
}
void UIManager_Debuing::OnClickFogActive() {
    bFogActive = !bFogActive;
    // Collect doesn't ask whether a part is active, so fog that the last press has hidden is found
    // and can be shown again.
    FogObjectSet();
    ShowAll(Fogs, bFogActive);
    UpdateUI_Fog();
}
void UIManager_Debuing::UpdateUI_Fog() {
    Fog_Text->SetText(
        fmt::format("현재 Fog_Active  : {}\n 현재 Fog_Shader : {}", bFogActive ? "True" : "False", strShaderName));
}

void UIManager_Debuing::OnClickTuotorial() {
    FogObjectSet(); // finds the objects again, since another map may have been loaded
    bTutorial = !bTutorial;
    // FogObjectSet ran before the flip and may have applied the old value, so the new one is
    // applied here.
    SceneCameras::PostProcess_Change(bTutorial);
    ShowAll(Tutorials, bTutorial);
}

// Works as a switch: while a camera action runs, a press starts the way back, whichever action it
// names.
void UIManager_Debuing::PlayCameraAction(int action) {
    UIManager& windows = *UIManager::instance;
    if (Game()._bCamera_Action) {
        windows.Start(windows._OldCameraActCo, CameraWayBack::OldCameraActCo());
        return;
    }
    const Ref<NPC> npc = npccontroltest::Nearest();
    // With no NPC near, the camera turns to the own character, who has to exist then.
    const Ref<SceneObject> on = npc ? &npc->Object() : &OwnCharacter()->Object();
    CameraWayBack::Note(on);
    windows.Start(windows._CameraActCo, windows.CameraActCo(action, on));
}

// The present state is read from the field each time and not kept here, so a press still reverses
// an effect that something else has changed. Other words do nothing.
void UIManager_Debuing::SwitchEffect(const std::string& of) {
    const Ref<PostProcessManage> field = Game()._PostProcessManage;
    if (of == "SideBlur")
        field->ChangeSideBlur(field->GetSideBlurCheck() ? 0 : 1, 0.6f);
    else if (of == "ChromaticAberration")
        field->ChangeChromaticAberration(field->GetChromaticAberrationCheck() ? 0 : 1);
    else if (of == "MotionBlur")
        field->SetMotionBlur(!field->_Volume->Profile->MotionBlur.IsActive);
}
void UIManager_Debuing::PlayFade(const std::string& look) {
    using Fade = LoadingUIManager::FadeLook;
    const Ref<LoadingUIManager>& screen = LoadingUIManager::instance;
    // Every look but "Place" covers the screen and uncovers it by the callback. Any word other
    // than "White" gets the picture.
    if (look != "Place")
        return LoadingUIManager::Cover(
            *this, [] { LoadingUIManager::Uncover(); }, look == "White" ? Fade::White : Fade::Picture);
    screen->Object().SetActive(true);
    screen->StartFadeOut_On_Warp(LoadingUIManager::enum_FadeOut::Slide);
}
void UIManager_Debuing::ShakeCamera() {
    Game().basicCameraFollow->CameraShake(1);
}
void UIManager_Debuing::ChangeBlur() {
    constexpr float step = 25, most = 75;
    // Starting from 0, the presses give 25, 50, 75 and then 0 again.
    blur = blur >= most ? 0 : blur + step;
    Game()._PostProcessManage->ChangeDepthOfField(blur);
}
void UIManager_Debuing::StrikeField() {
    const Ref<PC> own = OwnCharacter();
    Game().OutPoolEffect(nullptr, "EFF_Shockwave_Fall", own->Object().Position(), {}, Vector3::One, false);
    Game()._PostProcessManage->Beat(0.18f, 1.5f, 1.2f);
}
