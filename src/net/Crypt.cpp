// Every byte that arrives passes here; with this the compiler works on several groups at once.
#pragma GCC optimize("O3")

#include "net/Crypt.h"

bool Crypt::setCryptKey(bool bUse, const List<int>& key) {
    if (key.Count() != 3) return false;
    m_bFun = bUse;
    m_ConstKey1 = static_cast<uint32_t>(key[0]);
    m_ConstKey2 = static_cast<uint32_t>(key[1]);
    m_DynamicKey = static_cast<uint32_t>(key[2]);
    return true;
}

// The second byte of the running key covers the next byte, and each scrambled byte changes the key.
void Crypt::encrypt(uint8_t* pData, size_t nSize) const {
    if (!m_bFun) return;
    for (size_t at = 0; at + 4 <= nSize; at += 4) {
        uint32_t key = m_DynamicKey;
        for (size_t i = at; i < at + 4; i++) {
            pData[i] ^= static_cast<uint8_t>(key >> 8);
            key = (key + pData[i]) * m_ConstKey1 + m_ConstKey2;
        }
    }
}

void Crypt::decrypt(const uint8_t* pSrc, uint8_t* pDest, size_t nSize) const {
    if (!m_bFun) {
        if (pSrc != pDest) std::memcpy(pDest, pSrc, nSize);
        return;
    }
    const uint32_t factor = m_ConstKey1, summand = m_ConstKey2, start = m_DynamicKey;
    size_t at = 0;
    for (; at + 4 <= nSize; at += 4) {
        uint32_t group;
        std::memcpy(&group, pSrc + at, 4);
        uint32_t key = start;
        uint32_t cover = key >> 8 & 0xFF;
        key = (key + (group & 0xFF)) * factor + summand;
        cover |= key & 0xFF00;
        key = (key + (group >> 8 & 0xFF)) * factor + summand;
        cover |= (key & 0xFF00) << 8;
        key = (key + (group >> 16 & 0xFF)) * factor + summand;
        cover |= (key & 0xFF00) << 16;
        group ^= cover;
        std::memcpy(pDest + at, &group, 4);
    }
    std::memmove(pDest + at, pSrc + at, nSize - at);
}
