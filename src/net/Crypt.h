// Scrambles what travels between the game and its server. Each group of four bytes begins anew, so a header can be read
// before the rest of its message has arrived; the last one to three bytes of a message stay as they are.
#pragma once

#include "engine/Containers.h"

class Crypt {
public:
    // Three integers that the server knows, too: factor, summand and start. Anything but three changes nothing and
    // gives false. Call it only while no connection carries messages.
    bool setCryptKey(bool bUse, const List<int>& key);

    void encrypt(uint8_t* pData, size_t nSize) const;
    // From one place to another, which may be the same.
    void decrypt(const uint8_t* pSrc, uint8_t* pDest, size_t nSize) const;

private:
    bool m_bFun = false;
    uint32_t m_ConstKey1 = 0, m_ConstKey2 = 0, m_DynamicKey = 0;
};
