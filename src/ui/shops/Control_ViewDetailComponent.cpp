/*
 * Explains one item in three texts: a heading for packages, the name or the package's content, and
 * the effect. SetExplain finds the item and fills all three, leaving empty what doesn't apply. The
 * item's iSpecialIndex leads on to other tables, to a package in SetExplain and to a buff in
 * HowMuch.
 */
#include "ui/shops/Control_ViewDetailComponent.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/TextTools.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_BuffInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/shops/PackageTables.h"
#include "ui/shops/GoodsKinds.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(Control_ViewDetailComponent, UICon, FIELDS(Text_ExplainMain, Text_ItemName, Text_ExplainEFF, Content),
          ACTIONS())

static std::string Lines(const std::string& key) {
    // The texts of the tables mark their line breaks with "|".
    return ReplaceAll(Words(key), "|", "\n");
}

// The stats that an item raises, and for how long.
static std::string HowMuch(int index) {
    const _TextData_ItemInfo_New* item = TextDataHolder::GetTextData_ItemInfo().Find(index);
    const _TextData_BuffInfo* buff =
        item ? TextDataHolder::GetTextData_BuffInfo().m_dicTextData_BuffInfo.Get(item->iSpecialIndex) : nullptr;
    // Without an item or a buff nothing is added, and the text of the effect stands alone.
    if (!buff) return "";
    // The time is stored in ticks; dividing by S_F_Tick gives seconds, and the cast drops any
    // fraction.
    const auto seconds = static_cast<int64_t>(buff->iBuff_Time / _TextData_BuffInfo::S_F_Tick);
    return "\n" + WithoutEmptyDecimals(buff->Get_BuffEffect()) + "\n" +
           NamedText(Words("UI.Skill.Tap.Duration"), DurationText(seconds));
}
// What an item does. Only some items have such a text.
static std::string EffectOf(int index) {
    // An incense and the pouch with the same effect.
    struct Boost {
        int Incense, Pouch;
        const char* Key;
    };
    static constexpr Boost ofPractice{30081, 30100, "UI.Cashstore.Item.Explain.2103"},
        ofWealth{30082, 30101, "UI.Cashstore.Item.Explain.2101"},
        ofHunting{30083, 30102, "UI.Cashstore.Item.Explain.2105"},
        ofWarriors{30084, 30103, "UI.Cashstore.Item.Explain.2107"};
    // Either number of a pair finds the same text, but the stats come from the item asked for. So
    // 30100 shows the text of 30081 with its own strength and duration.
    for (const Boost* boost : {&ofPractice, &ofWealth, &ofHunting, &ofWarriors})
        if (index == boost->Incense || index == boost->Pouch) return Lines(boost->Key) + HowMuch(index);
    constexpr int DismantlingTicket = 30246;
    return index == DismantlingTicket ? Lines("UI.Cashstore.Item.Explain.1201") : "";
}

// Lists the thing that all classes get, then the first of the things that differ by class, with the number of those.
static std::string PackageText(const _TextData_PackageInfo& package) {
    // The player's class decides which column of the later entries is read; entry 0 has the same
    // content for all.
    const int job = OwnPlaceInPackages();
    const auto line = [](const _TextData_PackageInfo::Content& content, int count) {
        const _TextData_ItemInfo_New* item = TextDataHolder::GetTextData_ItemInfo().Find(content.Item);
        // An item that the table doesn't know gives no line at all, instead of one without a name.
        if (!item) return std::string();
        return "- " + NamedText(item->GetName(content.IsBound), PiecesText(count)) + "\n";
    };
    int others = 0;
    // Entries without an item for this class have the number 0 and aren't counted. If entries 1 to
    // 3 are filled and the fourth is 0, others is 3, and the second line names the item of entry 1
    // with a count of 3.
    for (size_t i = 1; i < package.Package_Item.size(); ++i) others += package.Package_Item[i][job].Item != 0;
    return line(package.Package_Item[0][0], package.Package_Item[0][0].Pieces()) +
           line(package.Package_Item[1][job], others);
}

void Control_ViewDetailComponent::Open(int index) {
    UICon::Open();
    SetExplain(index);
}
void Control_ViewDetailComponent::SetExplain(int index) {
    const _TextData_ItemInfo_New* item = TextDataHolder::GetTextData_ItemInfo().Find(index);
    // An unknown number is only logged. The method goes on, so that the texts of the item shown
    // before are emptied.
    if (!item) Log::Warning("[SetExplain] ItemInfo not found for index: {}", index);
    const _TextData_PackageInfo* package =
        item ? TextDataHolder::GetTextData_PackageInfo().m_dicTextData_PackageInfo.Get(item->iSpecialIndex) : nullptr;
    ShowPart(Text_ExplainMain, package != nullptr);
    ShowPart(Text_ItemName, item != nullptr);
    Text_ExplainMain->SetText(Lines("UI.Cashstore.Item.Explain.Main"));
    // A package shows its content in place of its name; any other known item shows just its name.
    Text_ItemName->SetText(package ? PackageText(*package) : item ? item->GetName() : "");
    Text_ExplainEFF->SetText(EffectOf(index));
    // The texts have just changed their length, so the layout around them is worked out again now.
    if (Content) Content->RebuildNow();
}
