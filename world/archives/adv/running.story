# Why Ren runs.
cast ren 101 レン | Ren
cast hina 102 ヒナ | Hina
bg 1
fade in 0.6
enter ren -150
enter hina 150
hina: レンって、急ぎじゃない手紙でも走るよね。 | You run even when a letter isn't urgent.
ren: 急ぎかどうかは、開けるまでわからない。 | Nobody knows if it's urgent until it is opened.
hina: これ、種屋さんの広告だよ。 | This one is from the seed shop.
ren: 小さいころ、毎日ポストの前で待ってた。 | When I was small, I waited by the letter box every day.
ren: 坂の下から足音がして、それが走ってると、うれしかった。 | There would be steps down the hill. If they were running, I was glad.
hina: だれからの手紙だったの？ | Who were the letters from?
ren: たいてい、種屋さん。 | The seed shop, mostly.
: 丘の上で、だれかが門まで出てきた。 | Up on the hill, somebody had come out to the gate.
hina: ……走ろっか。 | Shall we run?
fade out 0.6
