// The page of the clan's window with other clans: ranked, recommended, found, and those that the player wants to join.
#pragma once

#include "engine/Containers.h"
#include "protocol/Forward.h"
#include "ui/clans/MunpaData.h"
#include "ui/framework/UICon.h"

#include <span>

class InfinitScroll;
class InputField;
class ListItem_Munpa;
class RectTransform;
class SimpleVerticalCoolManager;
class Text;

class MunpaListCon : public UICon {
public:
    using UICon::Open;
    void Open(::MunpaListType type);
    void Forget(); // the lists; the next visit asks anew
    void OpenSound() override {}
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    // --- Answers of the server
    void SetMunpaList(::MunpaListType type, std::span<const MunpaList> _List);
    void OpenMunpaIntro(const std::string& name, const std::string& intro);
    void ApplyResult();
    void ApplyCancelResult();
    void RejectResult(uint32_t unique);
    void SetAlliance(uint32_t unique); // that clan is an enemy now

    // --- Buttons
    void ClickRefresh();
    void MunpaSearch();
    void ClickImmediately(); // shows, or hides again, only the clans that take anybody
    void MunpaIntroView(uint32_t unique);
    void ClickMunpaBtn(uint32_t unique); // joins, applies, or takes that back; leaders of a clan make an enemy of it

    float fRefreshCheckTime = 0;     // game time until which the page that came last is shown again in place of asking
    ::MunpaListType MunpaListType{}; // the list that is shown

    Ref<::InfinitScroll> InfinitScroll;
    Ref<SceneObject> _Obj_ListNone, RankColumn;
    Ref<Text> _Text_ListNone;
    Ref<RectTransform> Rect_MemberList;
    Ref<SceneObject> Obj_BotCon; // searching, refreshing and the filter
    Ref<::InputField> InputField_Search;
    Ref<SceneObject> Checkmark_Immediately;
    Ref<SimpleVerticalCoolManager> Button_Refresh;

private:
    void Ask(::MunpaListType type, bool isFiltered = false); // the server, for a list
    void AskAnew();                                          // for the list that is shown
    bool HasRecentPage(::MunpaListType type) const; // so it needn't be asked for
    using Clans = Dictionary<uint32_t, MunpaData>;
    Clans& Of(::MunpaListType type) { return clans[ToInt(type)]; }
    void SetMunpaListData(::MunpaListType type); // takes the page that came last into that list, and shows it
    void ListPage(::MunpaListType type);
    void SetList(); // shows the clans that the player has chosen to see
    bool IsLeftOut(const MunpaData& clan) const;
    // --- Rows (MunpaListCon_Rows.cpp)
    void SetMunpaListItem(ListItem_Munpa& row, const MunpaData& clan, int rank);
    void DrawMark(ListItem_Munpa& row, const MunpaData& clan);
    Routine DrawOwnMark(Ref<ListItem_Munpa> row, uint32_t unique, std::string name);
    void OfferToJoin(const ListItem_Munpa& row, const MunpaData& clan);
    void OfferEnmity(const ListItem_Munpa& row, const MunpaData& clan);
    void SetRelation(ListItem_Munpa& row, const MunpaData& clan);
    void ShowChange(const char* key);

    Array<Clans, 4> clans; // by MunpaListType
    List<uint32_t> list_Key;
    bool bGetApplyMunpaData = false; // recommended clans have come since Forget
    bool bRankDataAdd = false;       // the last page has made the ranking longer, which stays where it is
    // The page that came last, and of which list.
    List<MunpaList> _munpaList;
    ::MunpaListType _type{};
};
