/*
 * Shows one stone, or the equipped stone on the left and the picked one on the right, above a
 * button that acts on the picked one. SetStat decides between the two layouts and fills each side
 * through ShowStone, which takes its stat lines from GetZodiacStat. ShowButton keeps the index of
 * the stone shown last, and ClickSet looks that stone up again when the button is pressed.
 */
#include "ui/growth/zodiac/ZodiacSettingCon.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/rules/HeldPieces.h"
#include "game/texts/StatFuntion.h"
#include "game/texts/TextColours.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/zodiac/ZodiacStoneIcon.h"
#include "ui/growth/zodiac/ZodiacStones.h"

COMPONENT(ZodiacSettingCon, Component,
          FIELDS(_PrevIcon, _ChangeIcon, Obj_Arrow, ChangeCon, Image_Button, Text_Button, Text_PrevName, Text_PrevStat,
                 Text_ChangeName, Text_ChangeStat),
          ACTIONS(ClickSet))

void ZodiacSettingCon::SetStat(const Stone& data, const Stone* equipped) {
    // The stones are compared by address, not by index. Both must therefore be the rows of the
    // table itself: a copy of the equipped row would count as another stone and be compared with
    // itself.
    const bool isChange = equipped && equipped != &data;
    ShowPart(Obj_Arrow, isChange);
    ShowPart(ChangeCon, isChange);
    const Parts left{_PrevIcon, Text_PrevName, Text_PrevStat}, right{_ChangeIcon, Text_ChangeName, Text_ChangeStat};
    if (isChange) {
        ShowStone(left, *equipped, nullptr);
        // Only the right side gets the equipped stone to compare with, so the differences stand
        // beside the stone that would replace it.
        ShowStone(right, data, equipped);
    } else {
        ShowStone(left, data, nullptr);
    }
    ShowButton(data);
}
void ZodiacSettingCon::ShowButton(const Stone& data) {
    currentData = data.iIndex;
    // An equipped stone keeps the button lit even if no further piece is held, because it can
    // still be taken off.
    const bool isEquipped = Zodiac::IsEquipped(data.iIndex), isHeld = HeldZodiacStones(data.iIndex) > 0;
    // Without the stone the button is pale, but a press still says why.
    SetLit(Image_Button, isEquipped || isHeld, isEquipped ? ButtonPicture::Red : ButtonPicture::Golden);
    Text_Button->SetText(isEquipped ? GameMain::GetAutoTranslate("ZodiacSettingCon.SetStat.55.33")
                                    : GameMain::GetAutoTranslate("ZodiacSettingCon.SetStat.60.33"));
}
void ZodiacSettingCon::ShowStone(const Parts& parts, const Stone& data, const Stone* before) {
    parts.Icon->SetIcon(data);
    // This must follow SetIcon, which puts the small list picture (strIconName) into the same
    // image.
    parts.Icon->Image_ZodiacStone->SetSprite(
        UIManager::instance->GetSprite(data.strStoneImageName, AtlasType::BundleUIAtlas));
    parts.Name->SetText(data.strZodiacName);
    PaintInGrade(parts.Name, data.iGrade);
    parts.Stat->SetText(GetZodiacStat(data, before));
}

std::string ZodiacSettingCon::GetZodiacStat(const Stone& data, const Stone* before) {
    // Position i of the two lists makes one pair of stat and value, and stat 0 marks an unused
    // pair. A stat that occurs twice is summed into one entry: the pairs (5, 10), (0, 0) and (5,
    // 20) give a single line for stat 5 with 30.
    const auto statsOf = [](const Stone& stone) {
        StatFuntion::Stats stats;
        for (int i = 0; i < stone.iSetStatus.Count(); ++i) {
            const int stat = stone.iSetStatus[i], value = stone.iSetStatus_Value[i];
            if (stat == 0) continue;
            if (auto* known = stats.Find(stat))
                known->AddStat(value);
            else
                stats.Add(stat, {stat, value, 0});
        }
        return stats;
    };
    const StatFuntion::Stats stats = statsOf(data);
    // The comparison takes the old stats first and the new ones second; swapping them would turn
    // gains into losses.
    const List<std::string> lines = before ? StatFuntion::MakeStr_Item_Info_Compare(statsOf(*before), stats)
                                           : StatFuntion::MakeStr_Item_Info_Single(StatFuntion::Plain, stats);
    return Join(lines, "\n");
}

void ZodiacSettingCon::ClickSet() {
    if (const auto* stone = Zodiac::FindStone(currentData)) Zodiac::RequestEquip(*stone);
}
