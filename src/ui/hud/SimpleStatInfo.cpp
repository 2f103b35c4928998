/*
 * Writes the own character's values into the texts and gauges of the main screen. UpdateInfo
 * refreshes everything, while SetHp and SetMp can also run alone after a single change. The
 * present values come from the character in the field and the highest ones from the player's data,
 * so life and energy stay as they were while there is no character.
 */
#include "ui/hud/SimpleStatInfo.h"

#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/player/PlayData.h"
#include "game/texts/CountTexts.h"
#include "world/LifeBars.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(SimpleStatInfo, Component,
          FIELDS(Text_Hp_Mp_Atk_Df, Hp_Fill, Mp_Fill, HpBar_Eff, MpBar_Eff, Shield_Fill, _Rect_Shield, Text_AllStat,
                 Text_MyungHo, Text_Tendency),
          ACTIONS())

namespace {
// The present value can be above the highest one, if the player has just taken off equipment.
int64_t Held(int64_t value, int64_t most) {
    // With 1200 of 1000 the text shows 1000. If the highest value is 0, the present one is kept
    // rather than cut to 0.
    return most > 0 ? std::min(value, most) : value;
}
const Stat& OwnStat() {
    return Game()._PlayData->_Stat;
}
} // namespace

void SimpleStatInfo::UpdateInfo() {
    SetSimpleInfo_Stat();
    SetHp();
    SetMp();
}

void SimpleStatInfo::SetHp() {
    const Ref<PC> own = OwnCharacter();
    if (!own) return;
    const int64_t most = OwnStat().MaxHp();
    Text_Hp_Mp_Atk_Df[OfLife]->SetText(LifeText(Held(own->currentHP, most), most));
    const float hp = PartLeft(own->currentHP, most);
    ShowLife(hp, PartLeft(own->currentShield, most));
    if (HpBar_Eff) HpBar_Eff->SetFillAmount(hp);
    own->SetHp(); // also updates the bar over the character's head
}
void SimpleStatInfo::ShowLife(float hp, float shield) {
    if (!Shield_Fill || !_Rect_Shield) return FillLifeBar(Hp_Fill, hp);
    // At least 1, so that life and shield together never overflow the bar.
    const float whole = std::max(hp + shield, 1.f), end = hp / whole;
    Shield_Fill->Object().SetActive(shield > 0);
    FillLifeBar(Hp_Fill, hp, whole);
    // The shield starts where life ends. Life 0.5 and shield 0.2 give 0.5 to 0.7; life 0.8 and
    // shield 0.4 make a whole of 1.2, so the shield lies from about 0.67 to 1.
    _Rect_Shield->SetAnchors({end, 0}, {end + shield / whole, 1});
    _Rect_Shield->SetAnchoredPosition({0, 0});
    // The rectangle already has the shield's width, so the image must fill it completely.
    Shield_Fill->SetFillAmount(1);
}

void SimpleStatInfo::SetMp() {
    const Ref<PC> own = OwnCharacter();
    if (!own) return;
    const int64_t most = OwnStat().MaxMp();
    Text_Hp_Mp_Atk_Df[OfEnergy]->SetText(LifeText(Held(own->currentMP, most), most));
    FillEnergyBar(Mp_Fill, PartLeft(own->currentMP, most));
    if (MpBar_Eff) MpBar_Eff->SetFillAmount(PartLeft(own->currentMP, most));
    own->SetMp();
}

void SimpleStatInfo::SetSimpleInfo_Stat() {
    if (Text_AllStat) Text_AllStat->SetText(CombatPowerText(Game()._PlayData->CombatPower()));
    if (const Ref<PC> own = OwnCharacter(); own && Text_MyungHo)
        Text_MyungHo->SetText(LevelOfPlayerText(own->level, PlayerLevel::Named));
    if (Text_Tendency) Text_Tendency->SetText(ScoreText(Game()._PlayData->tendency));
}
