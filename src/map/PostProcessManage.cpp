/*
 * Shows what happens to the player as effects over the whole picture: death, danger, blurs and
 * blows. Most setters write to the profile that Effects() returns, while SetLook goes through the
 * two controllers that Created adds, so Created must have run before it. Changes that take time
 * are routines, each with a handle of its own that lets a later call stop them. Depth of field has
 * two users, the confirm window and ComeRound, and the window has priority.
 */
#include "map/PostProcessManage.h"

#include "engine/world/PostProcessing.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/rules/Danger.h"
#include "map/VolumeProfileContoller.h"

COMPONENT(PostProcessManage, Component, FIELDS(_Volume, _VignetteOriginColor, _VignetteDangerColor), ACTIONS())

void PostProcessManage::Created() {
    if (!_Volume) _Volume = GetComponent<PostProcessing>();
    VolumeProfile& effects = Effects();
    effects.MotionBlur.IsActive = effects.DepthOfField.IsActive = false;
    effects.GrayScale.IsActive = effects.FilmGrain.IsActive = false;
    effects.SideBlur.IsActive = effects.ChromaticAberration.IsActive = false;
    lens = Object().AddComponent<VolumeProfileContoller>();
    lens->_Volume = _Volume;
    bloom = Object().AddComponent<VolumeProfileContoller_Bloom>();
    bloom->_Volume = _Volume;
}
// Effects that are still under way end when the object is hidden.
void PostProcessManage::Disabled() {
    // SetLook uses both without a check, so there is nothing to reset until Created has added
    // them.
    if (!lens || !bloom) return;
    SetLook(0, 0);
    SetDanger(false);
    EndComingRound();
}

VolumeProfile& PostProcessManage::Effects() const {
    // Without a volume, settings land in this spare profile and show nowhere, which saves the
    // callers a null check. All such objects share it.
    static VolumeProfile unseen;
    return _Volume ? *_Volume->Profile : unseen;
}

// --- Death and danger

void PostProcessManage::SetDie(bool IsDie) {
    // This must be read before the next line overwrites the flag, which is the only record here
    // that he was dead.
    const bool revives = !IsDie && Effects().GrayScale.IsActive; // otherwise he has only come to another map
    Effects().GrayScale.IsActive = Effects().FilmGrain.IsActive = IsDie;
    if (IsDie) {
        EndComingRound();
        // A repeated report of the same death doesn't restart the effect while it is running.
        if (_DieCoroutine.IsRunning()) return;
        // Both effects are already active, so they start at 0 to stay unseen during the pause in
        // Die.
        SetGrayScale(0);
        SetFilmGrain(0);
        Start(_DieCoroutine, Die());
    } else if (revives) {
        StopDieCoroutine();
        Start(comingRound, ComeRound());
    }
}
void PostProcessManage::StopDieCoroutine() {
    Stop(_DieCoroutine);
}
// Whoever comes back to life sees blurred at first. This takes less than a second, since others may already strike him.
Routine PostProcessManage::ComeRound() {
    constexpr float length = 0.8f, first = 90;
    for (float time = 0; time < length; time += Clock::FrameTime()) {
        // The blur shrinks from 90 to 45 after 0.4 seconds. It stays at 1 or more because
        // ChangeDepthOfField takes 0 as the order to switch off. While the confirm window is open
        // its own blur stays, but the time runs on.
        if (!_bDepthOfFieldActive) ChangeDepthOfField(std::max(Lerp(first, 0, time / length), 1.f));
        co_await NextFrame();
    }
    EndComingRound();
}
void PostProcessManage::EndComingRound() {
    if (!comingRound) return;
    // The handle is emptied as it is read, so a further call returns at the check above. ComeRound
    // itself also ends through here.
    Stop(std::exchange(comingRound, nullptr));
    ChangeDepthOfField(0);
}
Routine PostProcessManage::Die() {
    constexpr float Pause = 0.5f, Length = 0.5f; // seconds
    co_await Seconds(Pause);
    for (float time = 0; time < Length; time += Clock::FrameTime()) {
        SetGrayScale(time / Length);
        SetFilmGrain(time / Length);
        co_await NextFrame();
    }
    // The loop ends without showing the full value, since its last step still has a time below
    // Length.
    SetGrayScale(1);
    SetFilmGrain(1);
}

static void WarnOfDanger() {
    if (const Ref<PostProcessManage>& look = Game()._PostProcessManage) look->SetDanger(IsInDanger());
}
// These constants exist for their initialisers, which register WarnOfDanger when the program
// starts. It therefore has to cope with there being no PostProcessManage yet.
static const bool dangerFollowsLife[] = {News::Hears(Refresh::Life, WarnOfDanger),
                                         News::Hears(Refresh::Stats, WarnOfDanger)};
static const int dangerFollowsToMaps = GameMain::MapIsReady.Add(WarnOfDanger);

void PostProcessManage::SetDanger(bool bDanger) {
    // The handle tells whether the danger is showing. Life and stats may report often, and an
    // unchanged answer must not restart the pulse.
    if (bDanger == static_cast<bool>(_DangerCoroutine)) return;
    if (bDanger) {
        Start(_DangerCoroutine, Danger());
        return;
    }
    Stop(_DangerCoroutine);
    // The handle has to be empty before SetRim, which otherwise returns without bringing back the
    // usual rim.
    _DangerCoroutine = nullptr;
    SetRim(_VignetteOriginColor);
}
void PostProcessManage::SetRim(const Color& color) {
    // The colour is kept even during danger, so that it appears once the danger is over.
    _VignetteOriginColor = color;
    if (_DangerCoroutine) return; // Danger shows its own colour; SetDanger(false) brings back this one
    Effects().Vignette.Tint = color;
    Effects().Vignette.Smoothness = UsualRim;
}
// The red rim grows and shrinks like a pulse.
Routine PostProcessManage::Danger() {
    Effects().Vignette.Tint = _VignetteDangerColor;
    // This never ends by itself; SetDanger(false) stops it.
    for (bool widens = true;; widens = !widens) {
        // Each turn starts from the present width, so the rim doesn't jump, and the clamp makes it
        // end exactly at its goal.
        const float from = Effects().Vignette.Smoothness;
        for (float time = 0; time < RimTurnsAfter;) {
            co_await NextFrame();
            time += Clock::FrameTime();
            Effects().Vignette.Smoothness = Lerp(from, widens ? WideRim : NarrowRim, Clamp01(time / RimTurnsAfter));
        }
    }
}

// --- Blurs and single effects

void PostProcessManage::SetMotionBlur(bool Active) {
    Effects().MotionBlur.IsActive = Active;
}
void PostProcessManage::SetGrayScale(float Amount) {
    Effects().GrayScale.Amount = Amount;
}
void PostProcessManage::SetFilmGrain(float Amount) {
    Effects().FilmGrain.Intensity = Amount;
}

void PostProcessManage::SetConfirmUI(bool IsOpen) {
    _bDepthOfFieldActive = IsOpen;
    // If the window closes while ComeRound is running, the blur of ComeRound returns with its next
    // frame.
    Effects().DepthOfField = {IsOpen, _OldFocalLength};
}
bool PostProcessManage::GetSideBlurCheck() const {
    return Effects().SideBlur.IsActive;
}
bool PostProcessManage::GetChromaticAberrationCheck() const {
    return Effects().ChromaticAberration.IsActive;
}

void PostProcessManage::ChangeSideBlur(float fAmountValue, float fRadiusValue) {
    // An amount of 0 also switches the effect off, and this is what GetSideBlurCheck reports.
    Effects().SideBlur = {fAmountValue != 0, fAmountValue, fRadiusValue};
}
void PostProcessManage::ChangeChromaticAberration(float fValue) {
    Effects().ChromaticAberration = {fValue != 0, fValue};
}
void PostProcessManage::ChangeDepthOfField(float fValue) {
    // 0 gives the blur back to the confirm window: it stays on with _OldFocalLength if the window
    // is open, and goes off otherwise.
    Effects().DepthOfField = {fValue != 0 || _bDepthOfFieldActive, fValue != 0 ? fValue : _OldFocalLength};
}

// --- Blows and wins

void PostProcessManage::SetLook(float bulge, float shine) {
    lens->_LensDistortion._Intensity._Value = bulge;
    bloom->_Bloomdata._Intensity._Value = shine;
    bloom->_Bloomdata._thredhold._Value = 0.45f; // a low threshold, since the field is painted in soft colours
}
// The look jumps to these values and then returns to nothing within the given seconds. Two zeros
// just end whatever was under way.
void PostProcessManage::Beat(float bulge, float shine, float seconds) {
    Stop(look);
    SetLook(bulge, shine);
    if (bulge != 0 || shine != 0) Start(look, ChangeLook(0, 0, seconds));
}
// Unlike Beat, this moves from the present look to the new one and stays there.
void PostProcessManage::Swell(float bulge, float shine, float seconds) {
    Stop(look);
    Start(look, ChangeLook(bulge, shine, seconds));
}
// The look changes quickly at first and then ever more slowly.
Routine PostProcessManage::ChangeLook(float bulge, float shine, float seconds) {
    const float fromBulge = lens->_LensDistortion._Intensity._Value, fromShine = bloom->_Bloomdata._Intensity._Value;
    for (float time = 0; time < seconds; time += Clock::FrameTime()) {
        // At half the time, left is 0.5 and way is 0.75, so three quarters of the change are done.
        // With 0 seconds the loop is skipped, and with it the division; the goal is then set at
        // once.
        const float left = 1 - time / seconds, way = 1 - left * left;
        SetLook(Lerp(fromBulge, bulge, way), Lerp(fromShine, shine, way));
        co_await NextFrame();
    }
    SetLook(bulge, shine);
    look = nullptr;
}
