// A family of the phone's methods, as the stand-in answers them: a struct with the family's state, an operation for
// each method, and below them the table that makes them known. No other file has to change.
//
//   namespace { // the game may have an Ads of its own
//   struct Ads {
//       LocalNative& phone;
//       bool HasAd(const QString& tag) { return phone.settings["ads"].toBool(); }
//       void ShowAd(const QString& tag, int reward) { phone.SendCallback("onAdShown", tag); }
//   };
//   }
//   static const NativeFamily<Ads> ads {
//       { { "hasRewardAd", &Ads::HasAd }, { "showRewardAd", &Ads::ShowAd } },
//       { { "ads", true, "Is an ad ready?" } },
//   };
//
// An operation runs when the arguments fit its own, so a name may have several operations. Methods that are only noted
// take a row in a NativeRows table instead.
#pragma once
#include "native/LocalNative.h"
#include <utility>

// Whether an argument fits a parameter. A whole number fits any type of number that has room for it.
template <class Part> bool Fits(const QVariant& given)
{
    const int type = given.typeId();
    const bool isWhole = type == QMetaType::Int || type == QMetaType::LongLong || type == QMetaType::Long;
    if constexpr (std::is_same_v<Part, QVariant>) // QVariant takes any argument
        return true;
    else if constexpr (std::is_integral_v<Part> && !std::is_same_v<Part, bool>) // int64_t isn't qint64 everywhere
        return isWhole && std::in_range<Part>(given.toLongLong());
    else if constexpr (std::is_floating_point_v<Part>)
        return isWhole || type == QMetaType::Double || type == QMetaType::Float;
    else
        return type == QMetaType::fromType<Part>().id();
}

template <class T> class NativeFamily {
public:
    struct Method {
        template <class Answer, class... Parts> Method(const char* name, Answer (T::*operation)(Parts...)) : name(name)
        {
            call = [operation](T& family, const QVariantList& given, QVariant& answer) {
                return Run(family, operation, given, answer, std::index_sequence_for<Parts...>());
            };
        }
        const char* name;
        std::function<bool(T& family, const QVariantList& given, QVariant& answer)> call;
    };

    NativeFamily(std::vector<Method> methods, std::vector<NativeSetting> settings = {})
    {
        LocalNative::AddFamily(std::move(settings), [methods = std::move(methods)](LocalNative& phone) {
            const auto family = std::make_shared<T>(phone);
            for (const auto& [name, call] : methods)
                phone.AddMethod(name, [family, call = call](const QVariantList& given, QVariant& answer) {
                    return call(*family, given, answer);
                });
        });
    }

private:
    template <class Answer, class... Parts, size_t... I>
    static bool Run(T& family, Answer (T::*operation)(Parts...), const QVariantList& given, QVariant& answer,
        std::index_sequence<I...>)
    {
        if (given.size() != sizeof...(Parts) || !(... && Fits<std::decay_t<Parts>>(given[I])))
            return false;
        if constexpr (std::is_void_v<Answer>)
            (family.*operation)(given[I].template value<std::decay_t<Parts>>()...);
        else
            answer = QVariant::fromValue((family.*operation)(given[I].template value<std::decay_t<Parts>>()...));
        return true;
    }
};
