/*
 * Keeps two counts for a meridian: OpenCount from the player's record, and Lit, the number of
 * points shown as lit, from iSaveResetCnt. Setting draws the points by comparing them, and
 * OpenAction raises Lit one by one until they agree. It then reports rewards to Window and marks
 * the next point. PosSetting has to place the points before a name or a line can be laid.
 */
#include "ui/growth/meridians/GyeongMaekIconCtrl.h"

#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/records/GrowthRecords.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_GyeongMaekInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/meridians/GyeongMaekIcon.h"
#include "ui/growth/meridians/UICon_GyeongMaek.h"

#include <sstream>

COMPONENT(Gyeongmaek_Pos, Component, FIELDS(MainIcon, SubIcon, tr_Image), ACTIONS())
COMPONENT(GyeongMaekIconCtrl, Component,
          FIELDS(list_GyeongMaekIcons, List_GyeongMaekSubIcons, Master_Loop, Matster_Once, Image_Gyeongmaek), ACTIONS())

Gyeongmaek_Pos::Places Gyeongmaek_Pos::Read(const std::string& text) {
    // Starting from zeros means that a text with too few numbers leaves the rest at 0: "10 20 30"
    // gives (10, 20), (30, 0) and then zeros.
    Places places{};
    std::istringstream numbers(text);
    for (Vector2& place : places) numbers >> place.X >> place.Y;
    return places;
}

void GyeongMaekIconCtrl::PosSetting(const Gyeongmaek_Pos::Places& MainVec, const Gyeongmaek_Pos::Places& SubVec) {
    for (int i = 0; i < list_GyeongMaekIcons.Count(); ++i) {
        // Both lists of icons must be equally long and have no more than Gyeongmaek_Pos::Points
        // entries, because one index serves for them and for the places.
        const auto place = static_cast<size_t>(i);
        list_GyeongMaekIcons[i]->Object().Rectangle()->SetAnchoredPosition(MainVec[place]);
        List_GyeongMaekSubIcons[i]->Object().Rectangle()->SetAnchoredPosition(SubVec[place]);
    }
    // A separate pass, since a line needs the final places of both its ends. The last point gets
    // null, which hides its line.
    for (const auto* points : {&list_GyeongMaekIcons, &List_GyeongMaekSubIcons})
        for (int i = 0; i < points->Count(); ++i)
            (*points)[i]->SetLine(points->Has(i + 1) ? (*points)[i + 1] : nullptr);
}
void GyeongMaekIconCtrl::ImageSetting(std::shared_ptr<Sprite> sprite, Vector2 vecPos, Vector2 vecSizeDelta) {
    Image_Gyeongmaek->SetSprite(std::move(sprite));
    RectTransform& place = *Image_Gyeongmaek->Object().Rectangle();
    place.SetAnchoredPosition(vecPos);
    place.SetSizeOverAnchors(vecSizeDelta);
}

int GyeongMaekIconCtrl::OpenCount() const {
    const auto meridian = Game().dic_GyeongMaek.Get(iFindKey);
    // Without a record this is 0. The limit keeps a larger number in the record from leading past
    // the last icon.
    return meridian ? std::min(meridian->iGyeongMaek_OpenCount, list_GyeongMaekIcons.Count()) : 0;
}
int GyeongMaekIconCtrl::LastPoint() const {
    const RewardInfo* rewards = TextDataHolder::GetTextData_GyeongMaekInfo().m_dic_RewardInfo.Find(iFindStatKey);
    return rewards ? rewards->_list_Step.Last() : Gyeongmaek_Pos::Points;
}

void GyeongMaekIconCtrl::Setting(int iFindIndex, int _iFindStatKey) {
    const bool isOther = iFindIndex != iFindKey;
    iFindKey = iFindIndex;
    iFindStatKey = _iFindStatKey;
    const int open = OpenCount();
    // A meridian without a saved count takes the present one, so nothing flashes at first sight.
    // If the same meridian goes from 3 to 5, points 0 to 2 are lit and 3 and 4 wait for
    // OpenAction; if it goes from 5 to 3, points 3 and 4 flash as closed.
    const int before = iSaveResetCnt.Get(iFindKey, open); // how many were lit when he last saw this meridian
    // What has opened while he looked at something else is lit at once, and what opens before his eyes by OpenAction.
    const int litNow = isOther ? open : std::min(before, open);
    iSaveResetCnt.Set(iFindKey, litNow);
    for (int i = 0; i < list_GyeongMaekIcons.Count(); ++i) {
        list_GyeongMaekIcons[i]->Fail();
        List_GyeongMaekSubIcons[i]->SubFail();
        if (i < litNow)
            Open(i);
        else if (i < open)
            list_GyeongMaekIcons[i]->Wait();
        else if (i < before)
            list_GyeongMaekIcons[i]->GmIconReset(); // has been closed since
    }
    // The routine reads iFindKey as it goes, so one begun for another meridian must not run on.
    if (isOther || open < before) Stop(openAction);
    // Points that are lighting up already go on with the new ones. In the mode that saves power the window isn't shown.
    if (IsLighting() || Game().SaveModeCheck) return;
    Object().SetActive(true);
    // Also started when no point is left to light, since its end shows the glow, marks the next
    // point and enables the buttons.
    Start(openAction, OpenAction());
}
// Has to run while the record still holds the old counts. With 5 points saved and 0 left after the
// reset, Setting later finds 5 before and 0 open, and flashes all five, also in a meridian that
// had no saved count.
void GyeongMaekIconCtrl::GmIconListReset() {
    for (const auto& [key, meridian] : Game().dic_GyeongMaek)
        iSaveResetCnt.Set(key, std::min(meridian->iGyeongMaek_OpenCount, list_GyeongMaekIcons.Count()));
}
void GyeongMaekIconCtrl::Wait(int iWaitCount) {
    // With 3 lit and iWaitCount 2, points 3 and 4 wait. Lit stays at 3, so OpenAction still has
    // them to light.
    for (int i = Lit(); i < std::min(Lit() + iWaitCount, list_GyeongMaekIcons.Count()); ++i) {
        list_GyeongMaekIcons[i]->Wait();
        if (i > 0) list_GyeongMaekIcons[i - 1]->LineUpdate();
    }
}
void GyeongMaekIconCtrl::Clear() {
    Stop(openAction);
    // The next Setting then takes its meridian for another one and lights its open points at once.
    iFindKey = None;
    for (const Ref<GyeongMaekIcon>& point : list_GyeongMaekIcons) point->Fail();
}

void GyeongMaekIconCtrl::Open(int point) {
    list_GyeongMaekIcons[point]->Complete();
    List_GyeongMaekSubIcons[point]->SubComplete();
    if (point > 0) {
        // The line to this point belongs to the one before it, which has been open already but can
        // glow only now.
        list_GyeongMaekIcons[point - 1]->LineUpdate();
        List_GyeongMaekSubIcons[point - 1]->LineUpdate();
    }
}
Routine GyeongMaekIconCtrl::OpenAction() {
    // Remembered before the loop, so that CheckRewards can tell new points from old ones.
    const int iComplateCnt = Lit();
    Window->ActiveBtn(false);
    // Both counts are read anew each time, so points that Setting adds meanwhile are lit in the
    // same run.
    while (Lit() < OpenCount()) {
        co_await Seconds(0.2f);
        const int next = Lit();
        Open(next);
        Window->MarkOption(next);
        iSaveResetCnt.Set(iFindKey, next + 1);
    }
    if (Lit() > OpenCount()) { // the record has changed while points were lighting up
        ToastWords("UI.GYEONGMAEK.ERROR.MSG.7");
        co_return Setting(iFindKey, iFindStatKey);
    }
    // Both are cleared before CheckRewards, which shows them again if the meridian is whole.
    ShowPart(Master_Loop, false);
    ShowPart(Matster_Once, false);
    CheckRewards(iComplateCnt);
    MarkNext();
    Window->ActiveBtn(true);
}

void GyeongMaekIconCtrl::MarkNext() {
    // When all icons are lit there is no next point.
    if (!list_GyeongMaekIcons.Has(Lit())) return;
    GyeongMaekIcon& next = *list_GyeongMaekIcons[Lit()];
    PlaceName(next);
    next.WaitCheck(true);
}

// Puts the name on the side of the point where it covers the fewest other points.
void GyeongMaekIconCtrl::PlaceName(const GyeongMaekIcon& named) const {
    constexpr float width = 130, height = 26, away = 24;
    const Vector2 at = named.Object().Rectangle()->AnchoredPosition();
    // Counts the points whose middle lies close to the name if that is centred there. For a point
    // 60 to the right, the right side (middle at 89) is off by 29, less than 77, and counts one;
    // the left side is off by 149 and counts none. The named point itself is too far from all four
    // places to count.
    const auto covered = [&](Vector2 middle) {
        return std::ranges::count_if(list_GyeongMaekIcons, [&](const Ref<GyeongMaekIcon>& point) {
            const Vector2 apart = point->Object().Rectangle()->AnchoredPosition() - at - middle;
            return std::abs(apart.X) < (width + away) / 2 && std::abs(apart.Y) < (height + away) / 2;
        });
    };
    const std::array places{Vector2{away + width / 2, 0}, Vector2{-away - width / 2, 0}, Vector2{0, away + height / 2},
                            Vector2{0, -away - height / 2}};
    // If several places cover equally few points, the first in the list wins, so the right side is
    // preferred.
    named.Text_Name->Object().Parent()->Rectangle()->SetAnchoredPosition(
        *std::ranges::min_element(places, {}, covered));
}

void GyeongMaekIconCtrl::Celebrate(bool isNew) {
    for (const Ref<GyeongMaekIcon>& point : list_GyeongMaekIcons) {
        if (isNew) point->OnceEffect();
        point->AllComplete();
    }
    ShowPart(Master_Loop, true);
    if (!isNew) return;
    ShowPart(Matster_Once, true);
    Window->ButtonUpdate();
}
void GyeongMaekIconCtrl::CheckRewards(int iComplateCnt) {
    // Points are numbered from 1 here: going from 3 lit to 5 makes 4 and 5 new, and 3 old.
    const auto isNew = [&](int point) { return point > iComplateCnt && point <= Lit(); };
    // A meridian that was whole before gets the steady glow without the burst.
    if (IsWhole()) Celebrate(isNew(LastPoint()));
    const RewardInfo* rewards = TextDataHolder::GetTextData_GyeongMaekInfo().m_dic_RewardInfo.Find(iFindStatKey);
    for (int i = 0; rewards && i < rewards->_list_Step.Count(); ++i)
        if (isNew(rewards->_list_Step[i])) Window->FirstReward(rewards->_list_RewardIndex[i]);
}

void GyeongMaekIconCtrl::DelayEffOff() {
    // Switches off the effects but leaves the states, so an open point still counts as open.
    for (const auto* points : {&list_GyeongMaekIcons, &List_GyeongMaekSubIcons})
        for (const Ref<GyeongMaekIcon>& point : *points) point->AllEffectOff();
}
