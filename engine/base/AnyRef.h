#pragma once

#include <type_traits>
#include <typeinfo>

namespace engine {

// A pointer to something of the sender's, of any type, that knows its type. It travels with notifications;
// what it points to is only valid while the notification is delivered.
class AnyRef {
  public:
    AnyRef() = default;
    AnyRef(std::nullptr_t) {}
    template <class T>
    requires(!std::is_void_v<T>) AnyRef(T* object)
        : object_(const_cast<std::remove_const_t<T>*>(object)),
          type_(object ? &typeid(std::remove_const_t<T>) : nullptr),
          constant_(std::is_const_v<T>) {}

    // The object as a T, or null when there is none or it is of another type.
    template <class T>
    T* as() const {
        const bool matches = type_ && *type_ == typeid(std::remove_const_t<T>);
        return matches && (std::is_const_v<T> || !constant_) ? static_cast<T*>(object_) : nullptr;
    }

    explicit operator bool() const { return object_ != nullptr; }

  private:
    void* object_ = nullptr;
    const std::type_info* type_ = nullptr;
    bool constant_ = false;
};

}  // namespace engine
