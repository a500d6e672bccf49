# Why Ren runs.
bg hills
music calm
fade in
enter ren at=-180 &
enter hina at=180
hina: レンって、\n急ぎじゃない手紙でも走るよね。 | You run even when a letter isn't urgent.
ren closed: 急ぎかどうかは、\n開けるまでわからない。 | Nobody knows if it's urgent until it is opened.
hina: これ、種屋さんの広告だよ。 | This one is from the seed shop.
ren calm: 小さいころ、\n毎日ポストの前で待ってた。 | When I was small, I waited by the letterbox every day.
ren: 坂の下から足音がして、\nそれが走ってると、うれしかった。 | I would hear steps coming up the hill. If they were running, I was glad.
hina: だれからの手紙だったの？ | Who were the letters from?
ren glad: たいてい、種屋さん。 | The seed shop, mostly.
: 丘の上で、\nだれかが門まで出てきた。 | Up on the hill, somebody had come out to the gate.
hina glad: ……走ろっか。 | …Shall we run?
sound steps
move ren at=640 time=0.6 &
move hina at=640 time=0.5 turn=right
fade out
