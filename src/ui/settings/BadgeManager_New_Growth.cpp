// Dots of guardians, transforms, stones and tablets.
#include "ui/settings/BadgeManager_New.h"

#include "engine/Log.h"
#include "game/News.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_EightStoneInfo.h"
#include "tables/growth/TextData_SinSuInfo.h"
#include "tables/growth/TextData_TransformInfo.h"
#include "tables/growth/TextData_ZodiacStoneInfo.h"

namespace {
using Icon = enum_MenuIcon_New;
using ByClass = Dictionary<int, List<int>>;

// Files it once under its class, or takes it out; no class stays without any. False when there was nothing to take.
bool ChangeUnseen(ByClass& unseen, int kind, int index, bool isNew) {
    if (isNew) {
        // Ensure makes the class's list if there is none. An index that is filed already isn't
        // added again, yet the result is still true.
        List<int>& all = unseen.Ensure(kind);
        if (!all.Contains(index)) all.Add(index);
        return true;
    }
    List<int>* all = unseen.Find(kind);
    if (!all || !all->Remove(index)) return false;
    // ShowNew looks only at whether the dictionary is empty, so a class left without indexes would
    // keep the icon on. The pointer must not be used after this.
    if (all->Empty()) unseen.Remove(kind);
    return true;
}
// The two must be different dictionaries: removing from unseen while walking the same one would
// break the loop.
void TakeSeen(ByClass& unseen, const ByClass& seen) {
    for (const auto& [kind, indexes] : seen)
        for (int index : indexes) ChangeUnseen(unseen, kind, index, false);
}

// Gives null for an index that the table lacks; the callers skip those, as there is no class to
// file them under.
const _TextData_TransformInfo* FindTransform(int index) {
    return TextDataHolder::GetTextData_TransformInfo().m_dicTextData_TransformInfo.Get(index);
}
const _TextData_EightStoneInfo* FindEightStone(int index) {
    return TextDataHolder::GetTextData_EightStoneInfo().m_dicTextData_EightStoneInfo.Get(index);
}
const auto* FindZodiacStone(int index) {
    return TextDataHolder::GetTextData_ZodiacStoneInfo().m_dicTextData_ZodiacStoneInfo.Get(index);
}

void RefreshSuho() {
    News::Tell(Refresh::Badges, enum_UICon::UICon_Suho);
}
void RefreshTransform() {
    News::Tell(Refresh::Badges, enum_UICon::UICon_Transform);
}
void RefreshZodiacStone() {
    News::Tell(Refresh::Badges, enum_UICon::UICon_ZodiacStone);
}
} // namespace

// A redraw that waits keeps the icon as it is.
void BadgeManager_New::ShowNew(enum_MenuIcon_New icon, const ByClass& unseen, bool redrawWaits) {
    // Three cases: something unseen turns the icon on, nothing unseen and no redraw turns it off,
    // and nothing unseen with a redraw leaves it untouched.
    if (!unseen.Empty())
        OnOffMeNuIcon(icon, true);
    else if (!redrawWaits)
        OnOffMeNuIcon(icon, false);
}

// --- Guardians

void BadgeManager_New::Reward_Suho(int iIndex, bool bIsAdd) {
    // The class to file under comes from the table, so an unknown index is logged and changes
    // nothing.
    const auto* row = TextDataHolder::GetTextData_SinSuInfo().GetTextdata(iIndex, 0);
    if (!row) return Log::Info("Reward_Suho : {}", iIndex);
    // The result only picks the word for the log. Icon and window are refreshed even if the index
    // was filed already or wasn't there to remove.
    const bool hasChanged = ChangeUnseen(Dic_SuhoRank_SuhoIndex, row->iSinSu_Class, iIndex, bIsAdd);
    Log::Info("Reward_Suho : {}   Rank : {}{}", iIndex, row->iSinSu_Class,
              !hasChanged ? ""
              : bIsAdd    ? "  Add"
                          : "  Remove");
    ShowNew(Icon::Pet, Dic_SuhoRank_SuhoIndex, _bisHasSuhoRedraw);
    RefreshSuho();
}

void BadgeManager_New::Update_Suho_BadgeOff(const List<int>& Lst_SuhoIndex) {
    // The list doesn't say which class an index belongs to, so each is tried under every class,
    // and a miss does no harm. The loop goes over the keys because ChangeUnseen may remove a class
    // on the way.
    for (int kind : Dic_SuhoRank_SuhoIndex.Keys())
        for (int index : Lst_SuhoIndex) ChangeUnseen(Dic_SuhoRank_SuhoIndex, kind, index, false);
    ShowNew(Icon::Pet, Dic_SuhoRank_SuhoIndex, _bisHasSuhoRedraw);
}

void BadgeManager_New::Update_Suho_Redraw(bool IsOn) {
    // Kept so that a later ShowNew, finding nothing unseen, doesn't put out the icon while the
    // redraw waits.
    _bisHasSuhoRedraw = IsOn;
    OnOffMeNuIcon(Icon::Pet, IsOn);
    RefreshSuho();
}

// --- Transforms

void BadgeManager_New::TransformList_Update(const List<int>& List_iIndex, bool bIsAdd) {
    // Indexes missing from the table are passed over, and the rest of the list is still handled.
    for (int index : List_iIndex)
        if (const auto* row = FindTransform(index))
            ChangeUnseen(Dic_TransformRank_Index, row->iTransform_Class, index, bIsAdd);
    RefreshTransform();
    ShowNew(Icon::Transform, Dic_TransformRank_Index, _bisHasTransformRedraw);
}
void BadgeManager_New::TransformList_Update(int iIndex, bool bIsAdd) {
    // An unknown index stops here without a refresh, whereas the list version refreshes the window
    // even if it changed nothing.
    if (FindTransform(iIndex)) TransformList_Update(List<int>{iIndex}, bIsAdd);
}

// Just the indexes given are taken out; others of the same class stay unseen and keep the icon on.
// The window isn't told.
void BadgeManager_New::Update_Transform_BadgeOff(const Dictionary<int, List<int>>& dic_Check_TransformIndex) {
    TakeSeen(Dic_TransformRank_Index, dic_Check_TransformIndex);
    ShowNew(Icon::Transform, Dic_TransformRank_Index, _bisHasTransformRedraw);
}

void BadgeManager_New::Update_Transform_Redraw(bool IsOn) {
    // Has to be stored, since ShowNew reads it the next time transforms are added or seen.
    _bisHasTransformRedraw = IsOn;
    OnOffMeNuIcon(Icon::Transform, IsOn);
    RefreshTransform();
}

// --- Eight stones

void BadgeManager_New::EightStorn_Update(const List<int>& List_iIndex, bool bIsAdd) {
    // Stones are filed by grade, while black or white is worked out afterwards from what is left
    // in the dictionary.
    for (int index : List_iIndex)
        if (const auto* row = FindEightStone(index)) ChangeUnseen(Dic_EightStorn_Index, row->iES_Grade, index, bIsAdd);
    EightStone_Update_After(true);
}
void BadgeManager_New::EightStorn_Update(int iIndex, bool bIsAdd) {
    BlackEightStone_On = WhiteEightStone_On = false;
    if (FindEightStone(iIndex)) EightStorn_Update(List<int>{iIndex}, bIsAdd);
}

void BadgeManager_New::EightStone_Update_After(bool NeedUIConUpdate) {
    constexpr int Black = 0, White = 1;
    // Both are built anew from false, because the loop below can only switch them on. One black
    // and one white stone unseen set both; once the black one is seen, only white comes back.
    BlackEightStone_On = WhiteEightStone_On = false;
    // Eight stones have no redraw that could wait, so their icon follows the dictionary alone.
    ShowNew(Icon::EightStorn, Dic_EightStorn_Index, false);
    for (const auto& [grade, indexes] : Dic_EightStorn_Index)
        for (int index : indexes) {
            const auto* row = FindEightStone(index);
            BlackEightStone_On |= row && row->iES_Type == Black;
            WhiteEightStone_On |= row && row->iES_Type == White;
        }
    if (NeedUIConUpdate) News::Tell(Refresh::Badges, enum_UICon::UICon_EightStone);
}

void BadgeManager_New::Update_EightStorn_BadgeOff(const Dictionary<int, List<int>>& dic_Check_EightIndex) {
    TakeSeen(Dic_EightStorn_Index, dic_Check_EightIndex);
    // The window isn't told when stones were merely seen, but the icon and both colour flags are
    // still brought up to date.
    EightStone_Update_After(false);
}

// --- Zodiac stones and tablets

void BadgeManager_New::ZodiacStone_Update(const List<int>& List_iIndex, bool bIsAdd) {
    // Works like the eight stones, with iGrade as the class and a redraw that can hold the icon.
    for (int index : List_iIndex)
        if (const auto* row = FindZodiacStone(index)) ChangeUnseen(Dic_ZodiacStone_Index, row->iGrade, index, bIsAdd);
    ZodiacStone_Update_After(true);
}
void BadgeManager_New::ZodiacStone_Update(int iIndex, bool bIsAdd) {
    if (FindZodiacStone(iIndex)) ZodiacStone_Update(List<int>{iIndex}, bIsAdd);
}

void BadgeManager_New::ZodiacStone_Update_After(bool NeedUIConUpdate) {
    ShowNew(Icon::ZodiacStone, Dic_ZodiacStone_Index, _bisHasZodiacStoneRedraw);
    if (NeedUIConUpdate) RefreshZodiacStone();
}

void BadgeManager_New::Update_ZodiacStone_BadgeOff(const Dictionary<int, List<int>>& dic_Check_ZodiacIndex) {
    // Unlike the other kinds, whole grades go here and the indexes listed under them don't matter.
    // If grade 3 holds 11 and 12, passing grade 3 with 11 alone clears both.
    for (int grade : dic_Check_ZodiacIndex.Keys()) Dic_ZodiacStone_Index.Remove(grade);
    ZodiacStone_Update_After(false);
}

void BadgeManager_New::Update_ZodiacStone_Redraw(bool IsOn) {
    // Read by ZodiacStone_Update_After, which then leaves the icon alone when no unseen stone
    // remains.
    _bisHasZodiacStoneRedraw = IsOn;
    OnOffMeNuIcon(Icon::ZodiacStone, IsOn);
    RefreshZodiacStone();
}

// Tablets have no list of unseen ones here; their icon follows the redraw directly.
void BadgeManager_New::Update_Mapae_Redraw(bool IsOn) {
    _bisHasMapaeRedraw = IsOn;
    OnOffMeNuIcon(Icon::Mapae, IsOn);
    News::Tell(Refresh::Badges, enum_UICon::UICon_Mapae);
}
