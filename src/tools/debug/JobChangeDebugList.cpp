/*
 * Fills a scrolling list with one line for each row of the class change table that has a given
 * type. The public Init methods hand MakeLines a type, a template and a setter; MakeLines clears
 * the old lines, copies the template for each row and lets the setter fill the copy. The setters
 * turn a row's numbers into entries through FillEntries, which copies the first entry found in the
 * line, so a template must contain one. Item entries take their contents from the item table, the
 * others from RedrawPiece.
 */
#include "tools/debug/JobChangeDebugList.h"

#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "protocol/enums/Growth.h"
#include "protocol/enums/Interface.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_ChangeJobInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/character/jobchange/ListItem_JobChange_Trade.h"
#include "ui/draws/RedrawPiece.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(JobChangeDebugList, Component,
          FIELDS(scrollContent, ItemLinePrefab, DogamLinePrefab, SujibLinePrefab, TSMPrefab),
          ACTIONS(InitItemLines, InitDogamLines, InitSujibLines, InitTSMLines, CloseTool))

namespace {
using enum _TextData_ChangeJob::Type;
using Type = _TextData_ChangeJob::Type;

// A label that the line lacks is skipped, so a template may leave it out; a label that is found
// must carry a Text.
void Write(const Ref<SceneObject>& line, std::string_view label, const std::string& text) {
    if (const Ref<SceneObject> found = line->FindBelow(label)) found->GetComponent<Text>()->SetText(text);
}

// The numbers that a row has for its entries. The first one always counts; behind it a 0 is an empty place.
List<int> EntriesOf(const _TextData_ChangeJob& row) {
    // So {5, 0, 7} gives 5 and 7, while {0, 0, 7} gives 0 and 7. The result has at least one
    // number.
    List<int> numbers{row.ChangeList[0]};
    for (size_t i = 1; i < row.ChangeList.size(); ++i)
        if (row.ChangeList[i] != 0) numbers.Add(row.ChangeList[i]);
    return numbers;
}
// Shows each thing in an entry of the line: the first one in the entry that is already there, the others in copies of
// it. All copies are made before any entry is filled.
template <typename Thing, typename Fill>
void FillEntries(const Ref<SceneObject>& first, const List<Thing>& things, Fill fill) {
    // Filling in the same loop would make later copies start with the contents of the first thing.
    // If there are no things, nothing is copied or filled, and the first entry stays as it was.
    List<Ref<SceneObject>> entries{first};
    while (entries.Count() < things.Count()) entries.Add(SceneObject::Copy(first, first->Parent()));
    for (int i = 0; i < things.Count(); ++i) fill(entries[i], things[i]);
}

// --- Items, and what consists of them

// Shows the item and its grade. If there is no such item, the icon stays as it is.
const _TextData_ItemInfo_New* ItemIconSetting(const Ref<ItemIcon_New>& icon, int item) {
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Get(item);
    if (!row) return nullptr;
    icon->itemInfo = row;
    icon->Image_ItemIcon->SetSprite(UISprites::AnySprite(row->strItem_Sprite, AtlasType::BundleIconAtlas));
    ShowPart(icon->Image_ItemIcon, true);
    icon->SetGradeBg(row->iItem_ItemRank);
    return row;
}
void NamedIconSetting(const Ref<SceneObject>& entry, int item) {
    const _TextData_ItemInfo_New* row = ItemIconSetting(entry->GetComponentInChildren<ItemIcon_New>(true), item);
    // A number that the item table doesn't know is shown bare, without brackets or a name.
    Write(entry, "Text_Name", row ? fmt::format("[{}]\n {}", item, row->strItem_Name) : std::to_string(item));
}
void ItemLineSetting(const Ref<SceneObject>& line, const _TextData_ChangeJob& row) {
    FillEntries(line->FindChild("HorizonLayout/ItemEntry"), EntriesOf(row), NamedIconSetting);
}
void TradeLineSetting(const Ref<SceneObject>& line, const _TextData_ChangeJob& row) {
    const auto first = line->GetComponentInChildren<ListItem_JobChange_Trade>(true);
    FillEntries(&first->Object(), EntriesOf(row), [](const Ref<SceneObject>& entry, int index) {
        // ItemIconSetting goes along as a function, so that trade entries can fill their icons by
        // the same rule as the equipment lines.
        entry->GetComponent<ListItem_JobChange_Trade>()->InitByDebug(index, ItemIconSetting);
    });
}

// --- Transforms, guardians and tablets

ConfirmType KindOf(Type type) {
    switch (type) {
    case Transforms: return ConfirmType::Transform;
    case Guardians: return ConfirmType::Sinsu;
    case Tablets: return ConfirmType::Mapae;
    default: return ConfirmType::Null;
    }
}
void TSMSetting(const Ref<SceneObject>& entry, const RedrawPiece& piece) {
    constexpr int WithoutGrade = 6;
    // Grade 3 shows child 2, and grade 0 shows child 6. This switches one mark on and none off, so
    // the marks must start hidden in the template.
    ShowPart(entry->FindBelow("GradeParent")->Child(piece.Grade == 0 ? WithoutGrade : piece.Grade - 1), true);
    entry->FindBelow("Image_Icon")->GetComponent<Image>()->SetSprite(UISprites::AnySprite(piece.Icon, piece.Atlas));
    Write(entry, "Text_Name", piece.Name);
    RedrawPiece::ShowStats(piece.Stats, entry->FindBelow("Text_Stat")->GetComponent<Text>(),
                           entry->FindBelow("Text_StatValue")->GetComponent<Text>());
}
void TSMLineSetting(const Ref<SceneObject>& line, const _TextData_ChangeJob& row) {
    const Ref<SceneObject> first = line->FindBelow("ListItem_DebugTSMPrefab");
    first->SetActive(true);
    ShowPart(line->FindBelow("StatCon"), false);
    List<RedrawPiece> pieces;
    for (int index : row.ChangeList) {
        // Here {12, 0, 15} gives only 12, whereas EntriesOf would give 12 and 15.
        if (index == 0) break; // of these kinds, the first 0 ends the list
        // Numbers without a piece are left out, so there can be fewer entries than numbers.
        if (const auto piece = RedrawPiece::Of(KindOf(Type(row.iType)), index)) pieces.Add(*piece);
    }
    FillEntries(first, pieces, TSMSetting);
    // This comes last because the layout depends on how many entries there are and on their texts.
    line->Rectangle()->RebuildNow();
}
} // namespace

void JobChangeDebugList::CloseTool() {
    SceneObject::Destroy(&Object());
}

void JobChangeDebugList::RemoveAll() {
    for (int i = 0; i < scrollContent->Object().ChildCount(); ++i)
        SceneObject::Destroy(scrollContent->Object().Child(i));
}

void JobChangeDebugList::MakeLines(int type, const Ref<SceneObject>& prefab, const Setter& set) {
    // The templates must lie outside the scroll content, since RemoveAll destroys whatever is in
    // there.
    RemoveAll();
    int number = 0;
    for (const _TextData_ChangeJob* row : TextDataHolder::GetTextData_ChangeJobInfo().m_Type_ChangeJobList[type]) {
        const Ref<SceneObject> line = SceneObject::Copy(prefab, &scrollContent->Object());
        line->SetActive(true);
        // This is the row's place among those of its type, counted from 0, not an index from the
        // table: three rows get "0.", "1." and "2.".
        Write(line, "Text_LineNum", fmt::format("{}.", number++));
        set(line, *row);
    }
}

void JobChangeDebugList::InitItemLines() {
    MakeLines(Equipment, ItemLinePrefab, ItemLineSetting);
}
void JobChangeDebugList::InitDogamLines() {
    MakeLines(ItemBook, DogamLinePrefab, TradeLineSetting);
}
void JobChangeDebugList::InitSujibLines() {
    MakeLines(Collections, SujibLinePrefab, TradeLineSetting);
}
void JobChangeDebugList::InitTSMLines(int changeJobType) {
    // The type given here only picks the rows; the setter takes the kind of piece from each row's
    // own iType.
    MakeLines(changeJobType, TSMPrefab, TSMLineSetting);
}
