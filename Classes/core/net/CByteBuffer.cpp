#include "core/net/CByteBuffer.h"

#include <cstddef>

CByteBuffer::CByteBuffer() {
    constexpr std::size_t UsualFrames = 4096;
    bytes_.reserve(UsualFrames);
}

void CByteBuffer::append(const char* data, unsigned int length) {
    bytes_.insert(bytes_.end(), data, data + length);
}

CByteBuffer& CByteBuffer::operator<<(unsigned short value) {
    return *this << static_cast<char>(value >> 8) << static_cast<char>(value & 0xFF);
}

CByteBuffer& CByteBuffer::operator<<(char value) {
    bytes_.push_back(value);
    return *this;
}

CByteBuffer& CByteBuffer::operator<<(const std::string& text) {
    append(text.data(), static_cast<unsigned int>(text.size()));
    return *this;
}

void CByteBuffer::erase(unsigned int count) {
    bytes_.erase(bytes_.begin(), bytes_.begin() + count);
    readPosition_ = 0;
}

void CByteBuffer::clear() {
    erase(size());
}
