// The descriptions of pet bodies. Only so many are kept: past the limit others get a usual one. It is only reached
// while the own character has no pet, since none is dropped then.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class PetInfo;
enum class CharacterType : int32_t;

class PetManage : public Component {
public:
    // --- (PetManage.cpp)
    std::shared_ptr<PetInfo> GetPetInfo(int petID, CharacterType type);
    void ClearDic() { petInforDic.Clear(); }

    struct PetAnimInfo {
        std::shared_ptr<PetInfo> petinfo;
        float useTime; // real time when it was last asked for
    };
    Dictionary<std::string, PetAnimInfo> petInforDic;
    std::string strLimit_Name; // the usual body, for when there are too many

protected:
    void Started() override;

private:
    void ChooseUsualBody();
    void RemovePcInforDic(const std::string& served);
};
