// The clan.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/UICon.h"

class GuildArmoryCon;
class MemberListCon;
class MunpaBuffCon;
class MunpaBuffInfoCon;
class MunpaInfoCon;
class MunpaListCon;
class MunpaManagementCon;
class MunpaMissionCon;
class MunpaRaidCon;

class UICon_Munpa : public UICon {
public:
    using UICon::Open;
    void Open(bool bDataReset); // true: its pages ask for their data anew
    void UpdateMunpa();         // the same for the present page
    void Update_Badge();
    void UpdateMemberList(const SP_ChangeUserAppear& change);
    void SetMainTabSelected(bool on); // the mark of the present tab

    Ref<::MunpaInfoCon> MunpaInfoCon;
    Ref<::MunpaListCon> MunpaListCon;
    Ref<::MemberListCon> MemberListCon;
    Ref<::MunpaBuffCon> MunpaBuffCon;
    Ref<::MunpaBuffInfoCon> MunpaBuffInfoCon;
    Ref<::MunpaMissionCon> MunpaMissionCon;
    Ref<::GuildArmoryCon> GuildArmoryCon;
    Ref<::MunpaRaidCon> MunpaRaidCon;
    Ref<MunpaManagementCon> MunpaManageCon;
};
