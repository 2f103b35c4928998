#include "ui/growth/meridians/GyeongMaekIconCtrl.h"

#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/records/Growth.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_GyeongMaekInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/meridians/GyeongMaekIcon.h"
#include "ui/growth/meridians/UICon_GyeongMaek.h"

#include <sstream>

COMPONENT(Gyeongmaek_Pos, Component, FIELDS(MainIcon, SubIcon), ACTIONS())
COMPONENT(GyeongMaekIconCtrl, Component,
          FIELDS(list_GyeongMaekIcons, List_GyeongMaekSubIcons, Master_Loop, Matster_Once, Image_Gyeongmaek), ACTIONS())

Gyeongmaek_Pos::Places Gyeongmaek_Pos::Read(const std::string& text) {
    Places places{};
    std::istringstream numbers(text);
    for (Vector2& place : places) numbers >> place.X >> place.Y;
    return places;
}

void GyeongMaekIconCtrl::PosSetting(const Gyeongmaek_Pos::Places& MainVec, const Gyeongmaek_Pos::Places& SubVec) {
    for (int i = 0; i < list_GyeongMaekIcons.Count(); ++i) {
        const auto place = static_cast<size_t>(i);
        list_GyeongMaekIcons[i]->Object().Rectangle()->SetAnchoredPosition(MainVec[place]);
        List_GyeongMaekSubIcons[i]->Object().Rectangle()->SetAnchoredPosition(SubVec[place]);
    }
}
void GyeongMaekIconCtrl::ImageSetting(std::shared_ptr<Sprite> sprite) {
    Image_Gyeongmaek->SetSprite(std::move(sprite));
}

int GyeongMaekIconCtrl::OpenCount() const {
    const auto meridian = Game().dic_GyeongMaek.Get(iFindKey);
    return meridian ? meridian->iGyeongMaek_OpenCount : 0;
}

void GyeongMaekIconCtrl::Setting(int iFindIndex, int _iFindStatKey) {
    // If another answer of the server comes while points are still lighting up, the player hasn't been told yet what
    // these points gave.
    const bool isCutShort = Window->bAnimCheck && iFindIndex == iFindKey;
    toldAtMost = isCutShort ? ToldSoFar() : Gyeongmaek_Pos::Points;
    iFindKey = iFindIndex;
    iFindStatKey = _iFindStatKey;
    Window->AllOpen = false;
    for (int i = 0; i < list_GyeongMaekIcons.Count(); ++i) {
        GyeongMaekIcon& point = *list_GyeongMaekIcons[i];
        if (!point.bReset) point.Fail();
        point.iStep = i + 1;
        List_GyeongMaekSubIcons[i]->SubFail();
        point.WaitCheck(false);
        const bool hasNext = list_GyeongMaekIcons.Has(i + 1);
        point.SetLine(hasNext ? list_GyeongMaekIcons[i + 1] : nullptr);
        List_GyeongMaekSubIcons[i]->SetLine(hasNext ? List_GyeongMaekSubIcons[i + 1] : nullptr);
    }
    if (Game().SaveModeCheck) return;
    Stop(openAction);
    Object().SetActive(true);
    Start(openAction, OpenAction());
}

void GyeongMaekIconCtrl::Open(int point) {
    list_GyeongMaekIcons[point]->Complete();
    List_GyeongMaekSubIcons[point]->SubComplete();
    if (point > 0) {
        list_GyeongMaekIcons[point - 1]->LineUpdate(list_GyeongMaekIcons[point]);
        List_GyeongMaekSubIcons[point - 1]->LineUpdate(List_GyeongMaekSubIcons[point]);
    }
}

Routine GyeongMaekIconCtrl::OpenAction() {
    Window->ActiveBtn(false);
    iComplateCnt = iNowComplateCnt = 0;
    for (int i = 0; i < list_GyeongMaekIcons.Count() && Game().dic_GyeongMaek.Contains(iFindKey); ++i) {
        GyeongMaekIcon& point = *list_GyeongMaekIcons[i];
        const bool isNew = i < OpenCount() && point.bWait();
        if (isNew) co_await Seconds(0.2f);
        if (i >= OpenCount()) { // the meridian may have been reset while this waited
            point.SetWaiting(false);
            point.Fail();
            continue;
        }
        Open(i);
        if (isNew) {
            ++iNowComplateCnt;
            Window->MarkOption(i);
        } else {
            ++iComplateCnt;
        }
    }
    ShowPart(Master_Loop, false);
    ShowPart(Matster_Once, false);
    CheckRewards();
    if (bReset) CloseResetPoints();
    MarkNext();
    Window->ActiveBtn(true);
}
void GyeongMaekIconCtrl::CloseResetPoints() {
    for (int i = 0; i < list_GyeongMaekIcons.Count(); ++i)
        list_GyeongMaekIcons[i]->GmIconReset(list_GyeongMaekIcons[i]->bReset && i < iSaveResetCnt);
    bReset = false;
}
void GyeongMaekIconCtrl::MarkNext() {
    const int open = OpenCount();
    if (list_GyeongMaekIcons.Has(open)) {
        PlaceName(*list_GyeongMaekIcons[open]);
        list_GyeongMaekIcons[open]->WaitCheck(true);
    } else if (list_GyeongMaekIcons.Has(open - 1)) {
        list_GyeongMaekIcons[open - 1]->WaitCheck(false);
    }
}

// Puts the name on the side of the point where it covers the fewest other points.
void GyeongMaekIconCtrl::PlaceName(const GyeongMaekIcon& named) const {
    constexpr float width = 130, height = 26, away = 24;
    const Vector2 at = named.Object().Rectangle()->AnchoredPosition();
    const auto covered = [&](Vector2 middle) {
        return std::ranges::count_if(list_GyeongMaekIcons, [&](const Ref<GyeongMaekIcon>& point) {
            const Vector2 apart = point->Object().Rectangle()->AnchoredPosition() - at - middle;
            return std::abs(apart.X) < (width + away) / 2 && std::abs(apart.Y) < (height + away) / 2;
        });
    };
    const std::array places{Vector2{away + width / 2, 0}, Vector2{-away - width / 2, 0}, Vector2{0, away + height / 2},
                            Vector2{0, -away - height / 2}};
    named.Text_Name->Object().Parent()->Rectangle()->SetAnchoredPosition(
        *std::ranges::min_element(places, {}, covered));
}

bool GyeongMaekIconCtrl::IsMiscounted() const {
    return OpenCount() < iComplateCnt + iNowComplateCnt;
}
void GyeongMaekIconCtrl::StartAgain() {
    ToastWords("UI.GYEONGMAEK.ERROR.MSG.7");
    After("again", 0, [this] { Setting(iFindKey, iFindStatKey); });
}

void GyeongMaekIconCtrl::Celebrate(bool isNew) {
    for (const Ref<GyeongMaekIcon>& point : list_GyeongMaekIcons) {
        if (isNew) point->OnceEffect();
        point->AllComplete();
    }
    ShowPart(Master_Loop, true);
    if (isNew) ShowPart(Matster_Once, true);
    Window->AllOpen = true;
    if (isNew) Window->ButtonUpdate();
}

void GyeongMaekIconCtrl::CheckRewards() {
    const RewardInfo* rewards = TextDataHolder::GetTextData_GyeongMaekInfo().m_dic_RewardInfo.Find(iFindStatKey);
    const int before = ToldSoFar(), now = iComplateCnt + iNowComplateCnt;
    const int last = rewards ? rewards->_list_Step.Last() : Gyeongmaek_Pos::Points;
    if (before >= last) return Celebrate(false);
    if (IsMiscounted()) return StartAgain();
    if (now >= last) Celebrate(true);
    for (int i = 0; rewards && i < rewards->_list_Step.Count(); ++i)
        if (before < rewards->_list_Step[i] && now >= rewards->_list_Step[i])
            Window->FirstReward(rewards->_list_RewardIndex[i]);
}

void GyeongMaekIconCtrl::ExpectReset(int open) {
    bReset = true;
    iSaveResetCnt = open;
    GmIconListReset();
}
void GyeongMaekIconCtrl::GmIconListReset() {
    for (const Ref<GyeongMaekIcon>& point : list_GyeongMaekIcons) point->bReset = true;
}

void GyeongMaekIconCtrl::DelayEffOff() {
    for (const auto* points : {&list_GyeongMaekIcons, &List_GyeongMaekSubIcons})
        for (const Ref<GyeongMaekIcon>& point : *points) point->AllEffectOff();
}
