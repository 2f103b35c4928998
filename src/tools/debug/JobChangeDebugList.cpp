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

void Write(const Ref<SceneObject>& line, std::string_view label, const std::string& text) {
    if (const Ref<SceneObject> found = line->FindBelow(label)) found->GetComponent<Text>()->SetText(text);
}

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
    Write(entry, "Text_Name", row ? fmt::format("[{}]\n {}", item, row->strItem_Name) : std::to_string(item));
}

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
    ShowPart(entry->FindBelow("GradeParent")->Child(piece.Grade == 0 ? WithoutGrade : piece.Grade - 1), true);
    entry->FindBelow("Image_Icon")->GetComponent<Image>()->SetSprite(UISprites::AnySprite(piece.Icon, piece.Atlas));
    Write(entry, "Text_Name", piece.Name);
    RedrawPiece::ShowStats(piece.Stats, entry->FindBelow("Text_Stat")->GetComponent<Text>(),
                           entry->FindBelow("Text_StatValue")->GetComponent<Text>());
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
    RemoveAll();
    int number = 0;
    for (const _TextData_ChangeJob* row : TextDataHolder::GetTextData_ChangeJobInfo().m_Type_ChangeJobList[type]) {
        const Ref<SceneObject> line = SceneObject::Copy(prefab, &scrollContent->Object());
        line->SetActive(true);
        Write(line, "Text_LineNum", fmt::format("{}.", number++));
        set(line, *row);
    }
}

void JobChangeDebugList::InitItemLines() {
    MakeLines(Equipment, ItemLinePrefab, [](const Ref<SceneObject>& line, const _TextData_ChangeJob& row) {
        // The icons in it are filled once all are copied.
        const Ref<SceneObject> first = line->FindChild("HorizonLayout/ItemEntry");
        for (size_t i = 1; i < row.ChangeList.size(); ++i)
            if (row.ChangeList[i] != 0) NamedIconSetting(SceneObject::Copy(first, first->Parent()), row.ChangeList[i]);
        NamedIconSetting(first, row.ChangeList[0]);
    });
}
void JobChangeDebugList::InitDogamLines() {
    MakeLines(ItemBook, DogamLinePrefab, [this](const auto& line, const auto& row) { TradeLineSetting(line, row); });
}
void JobChangeDebugList::InitSujibLines() {
    MakeLines(Collections, SujibLinePrefab, [this](const auto& line, const auto& row) { TradeLineSetting(line, row); });
}
void JobChangeDebugList::InitTSMLines(int changeJobType) {
    MakeLines(changeJobType, TSMPrefab,
              [this, changeJobType](const auto& line, const auto& row) { TSMLineSetting(changeJobType, line, row); });
}

void JobChangeDebugList::TradeLineSetting(const Ref<SceneObject>& line, const _TextData_ChangeJob& row) {
    const auto first = line->GetComponentInChildren<ListItem_JobChange_Trade>(true);
    const auto setIcon = [](const Ref<ItemIcon_New>& icon, int item) { ItemIconSetting(icon, item); };
    for (size_t i = 1; i < row.ChangeList.size(); ++i) {
        if (row.ChangeList[i] == 0) continue;
        const Ref<SceneObject> next = SceneObject::Copy(&first->Object(), first->Object().Parent());
        next->GetComponent<ListItem_JobChange_Trade>()->InitByDebug(row.ChangeList[i], setIcon);
    }
    first->InitByDebug(row.ChangeList[0], setIcon);
}

void JobChangeDebugList::TSMLineSetting(int changeJobType, const Ref<SceneObject>& line,
                                        const _TextData_ChangeJob& row) {
    const Ref<SceneObject> first = line->FindBelow("ListItem_DebugTSMPrefab");
    first->SetActive(true);
    ShowPart(line->FindBelow("StatCon"), false);
    List<RedrawPiece> pieces;
    for (int index : row.ChangeList) {
        if (index == 0) break;
        if (const auto piece = RedrawPiece::Of(KindOf(Type(changeJobType)), index)) pieces.Add(*piece);
    }
    for (int i = 1; i < pieces.Count(); ++i) TSMSetting(SceneObject::Copy(first, first->Parent()), pieces[i]);
    if (!pieces.Empty()) TSMSetting(first, pieces[0]);
    line->Rectangle()->RebuildNow();
}
