/*
 * Spins a strip of equally high pictures by moving it down and jumping back by whole rounds. Init
 * lays out the strip and copies the first picture into the last place, which hides the jump.
 * StartReel runs one of two routines; both slow down through RollOut and finish in End, which sets
 * the exact place and calls the function given to Init.
 */
#include "ui/framework/widgets/SlotReel.h"

#include "engine/Numbers.h"
#include "engine/Random.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/world/Animator.h"
#include "tables/items/TextData_ItemInfo.h"

COMPONENT(SlotReel, Component, FIELDS(Items, ItemsBg, Reel, ReelTimes, SReelTimes, ReelTime, SReelTime), ACTIONS())

void SlotReel::SetSpriteOne(int index, const std::string& sprite, int Rank) {
    Items[index]->SetSpriteName(sprite);
    SetGrade(*ItemsBg[index], Rank);
}
void SlotReel::SetGrade(Animator& back, int grade) {
    back.SetInteger("Rank", grade);
    if (const auto frame = back.Object().GetComponentInChildren<Image>(true))
        frame->SetSpriteName(TextData_ItemInfo::GetBackGround_SpriteString_Rank(grade));
}

void SlotReel::Init(int _winindex, CallOnReelEnds _callReelEnds) {
    winIndex = _winindex;
    // One height serves for the whole strip, so ItemsBg can't be empty, and Items needs as many
    // entries.
    itemHeight = ItemsBg[0]->Object().Rectangle()->Height();
    for (int i = 0; i < ItemsBg.Count(); ++i) { // from the bottom to the top, since the strip moves down
        Vector3 place{0, itemHeight * (static_cast<float>(i) + 0.5f), 0};
        ItemsBg[i]->Object().SetLocalPosition(place);
        Items[i]->Object().SetLocalPosition(place);
    }
    PlaceStrip(-itemHeight / 2);
    // Copies what SetSpriteOne has put into the first place, so the pictures have to be set before
    // this.
    Items.Last()->SetSpriteName(Items[0]->SpriteName());
    SetGrade(*ItemsBg.Last(), ItemsBg[0]->GetInteger("Rank"));
    callOnReelEnds = std::move(_callReelEnds);
}

void SlotReel::PlaceStrip(float y) {
    Reel->SetLocalPosition({0, y, 0});
}
void SlotReel::RollTo(float way) {
    int round = std::max(TruncateToInt<int>(Round()), 1);
    // The remainder keeps the strip within one round. With five places of 199 units a round is
    // 796, so a way of 1000 puts the strip 204 units past the first picture. The minimum of 1
    // above prevents a division by zero.
    PlaceStrip(-itemHeight / 2 - static_cast<float>(TruncateToInt<int>(way) % round));
}

float SlotReel::WonPlace() const {
    return -itemHeight / 2 - itemHeight * winIndex;
}
void SlotReel::DirectWinReel() {
    PlaceStrip(WonPlace());
}

void SlotReel::StartReel(ReelSpin type) {
    // Two routines would move the same strip. A spin that is stopped here doesn't reach End, so it
    // makes no call.
    Stop(reeling);
    float longer = Random::Range(1.f, 1.3f);
    Start(reeling, type == ReelSpin::Special ? ReelingSpecial(SReelTime * longer) : ReelingNormal(ReelTime * longer));
}

Routine SlotReel::RollOut(float way, float seconds, int power) {
    constexpr float NearEnough = 0.5f; // units; nobody sees such a small difference
    for (float time = 0; time <= seconds;) {
        time += Clock::FrameTime();
        // Kept at 0 or more, because an even power would turn a negative part into way that is
        // left, and the reel would roll back.
        const float part = std::max(seconds - time, 0.f) / seconds; // of the time that is left
        // With power 2, half the time leaves a quarter of the way: of 800 units, 600 are done.
        const float left = way * std::pow(part, static_cast<float>(power));
        if (left < NearEnough) break;
        RollTo(way - left);
        co_await NextFrame();
    }
}

void SlotReel::End() {
    DirectWinReel();
    if (callOnReelEnds) callOnReelEnds();
}

Routine SlotReel::ReelingNormal(float seconds) {
    // Units that the reel rolls beyond the won picture, and seconds in which it rolls back.
    constexpr float beyond = 50, back = 0.2f;
    co_await RollOut(itemHeight * winIndex + Round() * ReelTimes + beyond, seconds, 2);
    for (float time = 0; time < back; time += Clock::FrameTime()) {
        // Starts 50 units past the won place and is 25 past it after 0.1 seconds; End then sets
        // the exact place.
        PlaceStrip(WonPlace() - beyond * (1 - time / back));
        co_await NextFrame();
    }
    End();
}

Routine SlotReel::ReelingSpecial(float seconds) {
    constexpr float RunUp = 2, RoundsPerSecond = 4 / 3.f; // seconds of even speed before the reel slows down
    // A whole number of rounds, so that the slower part starts at the first picture.
    constexpr float RoundsUntilSlower = 4;
    for (float time = 0; time <= RunUp;) {
        time += Clock::FrameTime();
        // Counted back from the end of the run-up: with 2 seconds left it stands at 4 - 8/3 = 4/3
        // rounds, with none left at 4.
        RollTo(Round() * (RoundsUntilSlower - RoundsPerSecond * (RunUp - time)));
        co_await NextFrame();
    }
    co_await RollOut(itemHeight * winIndex + Round() * SReelTimes, seconds, 4);
    End();
}
