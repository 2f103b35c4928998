/*
 * Exchanges the clips of an animator for those listed in animationClips, by the names of the clips
 * that the shared figure has. Only the order in that list tells which clip goes where. A separate
 * component sets a material's number.
 */
#include "tools/stage/SetAnimatorOverride.h"

#include "engine/ClassInfo.h"
#include "engine/template/Optional.h"
#include "engine/world/Animator.h"
#include "engine/world/Material.h"
#include "map/MaterialControls.h"
#include "world/DirectedClips.h"

COMPONENT(SetAnimatorOverride, Component, FIELDS(_OverrideController, animationClips), ACTIONS(Override))
COMPONENT(SetAnimatorOverride_NPC, SetAnimatorOverride, FIELDS(), ACTIONS())
COMPONENT(SetAnimatorOverride_Pet, SetAnimatorOverride, FIELDS(), ACTIONS())
COMPONENT(changethetint, Component, FIELDS(_u_Name, _u_Texture), ACTIONS())
OPTIONAL(SetAnimatorOverride, Override) // for the layouts of tools

void SetAnimatorOverride::Created() {
    // An animator that was set beforehand is kept.
    if (!_OverrideController) _OverrideController = GetComponent<Animator>();
}

void SetAnimatorOverride::Override() {
    DirectedClips::Replace(*_OverrideController, DirectedClips::Player, DirectedClips::OfPlayers, animationClips);
}
void SetAnimatorOverride_NPC::Override() {
    const std::string model = "HyangDan_000000";
    Animator& animator = *_OverrideController;
    // Replace returns the index after the last clip it used. If Atk took 8 clips, Dead would get
    // index 8, Dying 9, and the remaining states would begin at 10. Dead and Dying take a single
    // clip each.
    int next = DirectedClips::Replace(animator, model, {"Atk"}, animationClips);
    animator.ReplaceClip(model + "_Dead", animationClips[next++]);
    animator.ReplaceClip(model + "_Dying", animationClips[next++]);
    DirectedClips::Replace(animator, model, {"Hit", "Idle", "Stand", "Walk"}, animationClips, next);
}
void SetAnimatorOverride_Pet::Override() {
    DirectedClips::Replace(*_OverrideController, "0000_KCustomTeddyBear", {"Bored1", "Bored2", "Stand", "Walk"},
                           animationClips);
}

void changethetint::Step() {
    if (const std::shared_ptr<Material> material = ShaderParamChg_Float::FirstOn(Object()))
        material->SetFloat(_u_Name, _u_Texture);
}
