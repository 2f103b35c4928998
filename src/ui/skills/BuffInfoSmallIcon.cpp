/*
 * Fills one icon of the buff bar and lets a cover grow over it as time runs out. The setters note
 * what the icon stands for, and where there is time to show they start one repeating timer by its
 * name, so a renamed timer method must also be renamed in those strings and in ACTIONS. Buffs held
 * as IBuff_Base report their own remaining part. Special skills, short effects and BuJeog effects
 * are looked up again by ID in the own PC's dictionaries at each tick and measured against the
 * real-time clock. Nothing here switches the object on again after OffIcon, so that is left to the
 * caller.
 */
#include "ui/skills/BuffInfoSmallIcon.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/ui/Image.h"
#include "game/GameMain.h"
#include "game/records/AppliedStates.h"
#include "game/records/BuffRecords.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SpecialSkill.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ShowPart.h"
#include "ui/framework/UIManager.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(BuffInfoSmallIcon, Component, FIELDS(Image_Icon, Image_Cool, Image_Cool_Force, Type),
          ACTIONS(BuffCool_Use_ISmallIcon, SpecialSkillBuffCool, ShortCool, BuJeogCool))

using BuffKind = enum_SmallBuffType;

static void Cover(const Ref<Image>& cover, bool on, float part = 0) {
    if (cover) cover->SetFillAmount(part);
    ShowPart(cover, on);
}

// --- What it shows

void BuffInfoSmallIcon::OffIcon(int type) {
    // Timers aren't cancelled here: whoever calls this while one may be running has to do that
    // first, as GoOut and the setters do.
    Object().SetActive(false);
    Cover(Image_Cool, false);
    Cover(Image_Cool_Force, false);
    Type = BuffKind{type};
    ID = 0;
    iBuff_Type = -1;
}
void BuffInfoSmallIcon::GoOut() {
    CancelAllDelayed();
    OffIcon(0);
}
void BuffInfoSmallIcon::StartTime(const char* timer) {
    Cover(Image_Cool, true);
    Cover(Image_Cool_Force, false);
    Repeat(timer, 0, 1);
}

// Kind is passed in rather than read from the record, because transforms and divine beasts are
// filed under ETC whatever their BuffType() says.
void BuffInfoSmallIcon::Show(const std::shared_ptr<IBuff_Base>& record, BuffKind kind, int type) {
    _IBuff_Base = record;
    Type = kind;
    ID = record->i32Index();
    iBuff_Type = type;
    // Comes before the checks, so that a timer of the previous buff can't go on drawing over an
    // icon that is now hidden or passive.
    CancelAllDelayed();
    if (!record->bHasBuff()) return OffIcon(0);
    Image_Icon->SetSprite(record->GetSprite());
    // A passive buff has no time to show, so both covers stay off and no timer starts.
    if (record->bPassive()) {
        Cover(Image_Cool, false);
        return Cover(Image_Cool_Force, false);
    }
    StartTime("BuffCool_Use_ISmallIcon");
}
void BuffInfoSmallIcon::SetBuffIcon(const std::shared_ptr<IBuff_Base>& Ibuff_Base, int type) {
    Show(Ibuff_Base, Ibuff_Base->BuffType(), type);
}
void BuffInfoSmallIcon::SetTransformIcon(const std::shared_ptr<IBuff_Base>& Ibuff_Base, int type) {
    Show(Ibuff_Base, BuffKind::ETC, type);
}
void BuffInfoSmallIcon::SetSinsuBuffIcon(const std::shared_ptr<IBuff_Base>& Ibuff_Base, int type) {
    Show(Ibuff_Base, BuffKind::ETC, type);
}
void BuffInfoSmallIcon::SetBuffIcon_PS(const std::string& strSprite, int sid) {
    Image_Icon->SetSprite(UIManager::instance->GetSprite(strSprite, AtlasType::BundleSkill));
    Cover(Image_Cool, false);
    Cover(Image_Cool_Force, false);
    Type = BuffKind::ETC;
    ID = sid;
}

void BuffInfoSmallIcon::SetSpecialBuffIcon(int sid) {
    const auto applied = Game()._FieldObjectManage->GetMyPC()->dicApplySpecialSkill.Get(sid);
    const _TextData_SpecialSkill* row = TextDataHolder::GetTextData_SpecialSkill().m_dicTextData_SpecialSkill.Get(sid);
    // Without an applied effect or a table row the icon keeps its earlier picture, ID and timer.
    if (!applied || !row) return;
    CancelAllDelayed();
    Type = BuffKind::SpecialSkill;
    ID = sid;
    if (applied->_fEndTime < Clock::RealTime()) return OffIcon(0);
    Image_Icon->SetSprite(UIManager::instance->GetSprite(row->_strIcon_Name, AtlasType::BundleIconAtlas));
    fBuffCool = row->GetDurateTime_For_Second();
    // A skill without a duration gets neither cover nor timer, so the icon won't go out by itself.
    if (fBuffCool > 0)
        StartTime("SpecialSkillBuffCool");
    else
        Cover(Image_Cool, false);
}

// A template, since it asks of the dictionary only a Get whose result has fEndTime; short and
// BuJeog effects both fit.
template <typename Effects>
void BuffInfoSmallIcon::ShowItem(const Effects& effects, int item, BuffKind kind, const char* timer) {
    const auto applied = effects.Get(item);
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(item);
    if (!applied || !row) return;
    CancelAllDelayed();
    Type = kind;
    ID = item;
    if (applied->fEndTime < Clock::RealTime()) return OffIcon(0);
    Image_Icon->SetSprite(UIManager::instance->GetSprite(row->strItem_Sprite, AtlasType::BundleIconAtlas));
    // The cast comes before the division to keep fractions: 1500 gives 1.5 seconds, where whole
    // numbers would give 1.
    fBuffCool = static_cast<float>(row->iItem_DurationTime) / 1000;
    StartTime(timer);
}
void BuffInfoSmallIcon::SetShortIcon(int sid) {
    ShowItem(Game()._FieldObjectManage->GetMyPC()->dicApplyShort, sid, BuffKind::Buff, "ShortCool");
}
void BuffInfoSmallIcon::SetBuJeogIcon(int iid) {
    ShowItem(Game()._FieldObjectManage->GetMyPC()->dicApplyBuJeog, iid, BuffKind::Dogam, "BuJeogCool");
}

// --- Its timers

void BuffInfoSmallIcon::BuffCool_Use_ISmallIcon() {
    if (!_IBuff_Base || !_IBuff_Base->bHasBuff()) return CancelDelayed("BuffCool_Use_ISmallIcon"); // the bar hides it
    Image_Cool->SetFillAmount(_IBuff_Base->fNomarized_RemainTime());
}

bool BuffInfoSmallIcon::CountDown(float end) {
    fRemainT = end - Clock::RealTime();
    if (fRemainT <= 0) return false;
    // An end further off than the full length would make the fill negative, so the rest is capped.
    // With fBuffCool 60 and 15 seconds left the fill is (60 - 15) / 60 = 0.75; with 80 left it is
    // capped to 60 and the fill is 0.
    fRemainT = std::min(fRemainT, fBuffCool);
    Image_Cool->SetFillAmount(fBuffCool > 0 ? (fBuffCool - fRemainT) / fBuffCool : 0);
    return true;
}
void BuffInfoSmallIcon::SpecialSkillBuffCool() {
    const auto applied = Game()._FieldObjectManage->GetMyPC()->dicApplySpecialSkill.Get(ID);
    if (!applied || !CountDown(applied->_fEndTime)) GoOut();
}
void BuffInfoSmallIcon::ShortCool() {
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    const auto applied = own->dicApplyShort.Get(ID);
    if (applied && CountDown(applied->fEndTime)) return;
    // The expired effect is also taken from the PC. This has to come before GoOut, which sets ID
    // to 0.
    if (applied) own->DicRemoveApplyShort(ID);
    GoOut();
}
void BuffInfoSmallIcon::BuJeogCool() {
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    const auto applied = own->dicApplyBuJeog.Get(ID);
    if (applied && CountDown(applied->fEndTime)) return;
    if (applied) own->DicRemoveApplyBuJeog(ID);
    GoOut();
}
