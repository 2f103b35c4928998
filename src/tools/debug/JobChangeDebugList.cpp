#include "tools/debug/JobChangeDebugList.h"

#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/GameNames.h"
#include "game/texts/Words.h"
#include "protocol/enums/Interface.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_ChangeJobInfo.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "tables/growth/TextData_SinSuInfo.h"
#include "tables/growth/TextData_TransformInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/character/jobchange/ListItem_JobChange_Trade.h"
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

// The name and icon of a transform, a divine beast or a tablet.
struct NamedSpirit {
    int Grade = 0;
    std::string Icon, Name, Stats, Values;
    AtlasType Atlas{};

    void Add(int stat, int value) {
        Stats += GameNames::StatName(stat) + "\n";
        Values += StatAmount(value) + "\n";
    }
    void Add(const List<class_SinSuEff>& effects) {
        for (const class_SinSuEff& effect : effects) Add(effect.iStat, effect.iVer);
    }
};

std::optional<NamedSpirit> SpiritOf(Type type, int index) {
    NamedSpirit spirit;
    if (type == Tablets) {
        const auto* row = TextDataHolder::GetTextData_MapaeInfo().m_dicTextData_MapaeInfo_Each.Get(index);
        if (!row) return {};
        spirit = {row->iMapae_Rank, row->strMapae_Icon, row->strMapae_Name, "", "", AtlasType::BundleMapae};
        for (int i = 0; i < row->iMapae_Stat.Count() && row->iMapae_Stat[i] != 0; ++i)
            spirit.Add(row->iMapae_Stat[i], row->iMapae_StatValue[i]);
    } else if (type == Guardians) {
        const auto* row = TextDataHolder::GetTextData_SinSuInfo().m_dicTextData_SinSuInfo.Get(index);
        if (!row) return {};
        spirit = {row->iSinSu_Class, row->strSinSu_Icon, row->strSinSu_Name, "", "", AtlasType::BundleSinsu};
        spirit.Add(row->List_SinSuEff);
    } else if (type == Transforms) {
        const auto* row = TextDataHolder::GetTextData_TransformInfo().m_dicTextData_TransformInfo.Get(index);
        if (!row) return {};
        spirit = {row->iTransform_Class,     row->strTransform_Icon, row->strTransform_Name, "", "",
                  AtlasType::BundleTransform};
        spirit.Add(row->List_TransformEff);
    }
    return spirit;
}

void TSMSetting(const Ref<SceneObject>& entry, const NamedSpirit& spirit) {
    constexpr int WithoutGrade = 6;
    ShowPart(entry->FindBelow("GradeParent")->Child(spirit.Grade == 0 ? WithoutGrade : spirit.Grade - 1), true);
    entry->FindBelow("Image_Icon")->GetComponent<Image>()->SetSprite(UISprites::AnySprite(spirit.Icon, spirit.Atlas));
    Write(entry, "Text_Name", spirit.Name);
    Write(entry, "Text_Stat", spirit.Stats);
    Write(entry, "Text_StatValue", spirit.Values);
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
    List<NamedSpirit> spirits;
    for (int index : row.ChangeList) {
        if (index == 0) break;
        if (const std::optional<NamedSpirit> spirit = SpiritOf(Type(changeJobType), index)) spirits.Add(*spirit);
    }
    for (int i = 1; i < spirits.Count(); ++i) TSMSetting(SceneObject::Copy(first, first->Parent()), spirits[i]);
    if (!spirits.Empty()) TSMSetting(first, spirits[0]);
    line->Rectangle()->RebuildNow();
}
