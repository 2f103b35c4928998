// The clan.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/UICon.h"

class GuildArmoryCon;
class MemberListCon;
class MunpaBuffInfoCon;
class MunpaManagementCon;

class UICon_Munpa : public UICon {
public:
    void UpdateMemberList(const SP_ChangeUserAppear& change);
    void SetMainTabSelected(bool on); // the mark of the present tab

    Ref<::MemberListCon> MemberListCon;
    Ref<::MunpaBuffInfoCon> MunpaBuffInfoCon;
    Ref<::GuildArmoryCon> GuildArmoryCon;
    Ref<MunpaManagementCon> MunpaManageCon;
};
