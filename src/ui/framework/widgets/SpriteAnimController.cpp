#include "ui/framework/widgets/SpriteAnimController.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"

COMPONENT(SpriteAnimController, Component, FIELDS(mSpriteList, mFPS, mLoop, mActive, OneTime), ACTIONS(EffStart))

void SpriteAnimController::Started() {
    sprites = Split(mSpriteList, "|", EmptyParts::Drop);
    if (!mImage) mImage = Object().GetComponentInChildren<Image>();
}

void SpriteAnimController::EffStart() {
    mIndex = 0;
    mActive = true;
    if (mImage && !sprites.Empty()) mImage->SetSpriteName(sprites[0]); // the last run has ended on its last sprite
}

void SpriteAnimController::Step() {
    if (!mActive || sprites.Count() < 2 || mFPS <= 0) return;
    // However long a frame takes, the animation goes on by one sprite only, so that each of them is seen.
    float length = 1.f / mFPS;
    mDelta = std::min(mDelta + Clock::FrameTime(), 1.5f * length);
    if (mDelta <= length) return;
    mDelta -= length;
    if (++mIndex >= sprites.Count()) {
        mIndex = 0;
        mActive = mLoop;
        if (ReturnsTo) Object().SetParent(ReturnsTo);
        if (OneTime) Object().SetActive(false);
    }
    if (mActive) mImage->SetSpriteName(sprites[mIndex]);
}
