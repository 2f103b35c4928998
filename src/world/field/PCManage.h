// The descriptions of player bodies. Only so many are kept: past the limit others get a usual one. The least used are
// dropped before that, so it only happens when developers lower the limit.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Handlers.h"

class PCInfo;
enum class CharacterType : int32_t;
enum class PCSex : int32_t;

class PCManage : public Component {
public:
    // --- (PCManage.cpp)
    std::shared_ptr<PCInfo> GetPcInfo(const std::string& strControllers, PCSex sex, CharacterType type);
    void ClearDic();
    static inline Handlers<> Changed; // the number of kept descriptions has changed

    struct PcAnimInfo {
        std::shared_ptr<PCInfo> pcinfo;
        float useTime; // real time when it was last asked for
    };
    Dictionary<std::string, PcAnimInfo> pcInforDic;
    std::string strLimit_Man, strLimit_Woman; // the usual bodies, for when there are too many

protected:
    void Started() override;

private:
    void ChooseUsualBodies();
    void RemovePcInforDic(const std::string& served);
};
