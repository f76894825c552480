#pragma once

#include <string>
#include <vector>

// The bytes of frames, while they are built and while they are collected. Numbers are big-endian.
class CByteBuffer {
  public:
    CByteBuffer();

    const char* contents() const { return bytes_.data(); }
    unsigned int size() const { return static_cast<unsigned int>(bytes_.size()); }

    void append(const char* data, unsigned int length);
    CByteBuffer& operator<<(unsigned short value);
    CByteBuffer& operator<<(char value);
    CByteBuffer& operator<<(const std::string& text);

    // Reading moves on by what was read; the caller looks at unread() first.
    CByteBuffer& operator>>(unsigned short& value);
    unsigned int unread() const { return size() - readPosition_; }
    const char* next() const { return contents() + readPosition_; }
    void skip(unsigned int count) { readPosition_ += count; }

    // Removes the first bytes; reading starts again at the front.
    void erase(unsigned int count);
    void clear();

  private:
    std::vector<char> bytes_;
    unsigned int readPosition_ = 0;
};

inline CByteBuffer& CByteBuffer::operator>>(unsigned short& value) {
    const auto high = static_cast<unsigned char>(next()[0]);
    const auto low = static_cast<unsigned char>(next()[1]);
    value = static_cast<unsigned short>(high << 8 | low);
    skip(2);
    return *this;
}
