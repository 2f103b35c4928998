// The page of the clan's window for those who lead it.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/UICon.h"

#include <span>

class Control_MunpaMarkChange;
class StationCon;
class UICon_ConfirmWin_Input;
struct CastleInfoData;

class MunpaManagementCon : public UICon {
public:
    void SetMunpaRequestListData(std::span<const MunpaRequestList> _List); // who wants to join
    void CallMunpaRequestList();                                           // asks for them anew
    void RequestResult(int iResult);                                       // 100 was let in, 101 wasn't
    void ChangeNameResult(); // the clan can have the name; asks whether to pay for it
    void MarkUpdate();
    void BadgeUpdate(int type, bool on);                            // 1: somebody wants to join
    void RenameApplicant(uint32_t unique, const std::string& name); // has another name, if he is one
    void SetListItemCastle();                                       // the castles that the clan holds
    void SetCastleInfoData(const CastleInfoData& CastleData);

    Ref<::StationCon> StationCon;
    Ref<Control_MunpaMarkChange> control_MunpaMark;
    Ref<UICon_ConfirmWin_Input> NameChangeInput;
};
