/*
 * Shrinks a cover over a given time and then hides it. The handle `cool` holds the running routine
 * and also answers IsCooling, so a new start stops the old routine first.
 */
#include "ui/framework/widgets/CoolUIManager.h"

#include "engine/ui/Image.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "ui/framework/CoolDown.h"

COMPONENT(CoolUIManager, Component, FIELDS(Image_Cool), ACTIONS())

void CoolUIManager::CoolStart(float fTime) {
    Stop(cool);
    Start(cool, Cool(fTime));
}

void CoolUIManager::ExchangeCoolStart() {
    CoolStart(TextDataHolder::GetTextData_Define().Number("ExchangeListRefreshTime", 5.f));
}

Routine CoolUIManager::Cool(float fTime) {
    Image_Cool->Object().SetActive(true);
    for (float remain = fTime; remain > 0;) {
        co_await NextFixedStep();
        remain -= Clock::FrameTime();
        FillCover(Image_Cool, remain, fTime);
    }
    // ActiveSet stops what `cool` holds, which would be this very routine while it is still
    // running.
    cool = nullptr;
    ActiveSet();
}

void CoolUIManager::ActiveSet() {
    Stop(cool);
    FillCover(Image_Cool, 0, 1);
    Image_Cool->Object().SetActive(false);
}
